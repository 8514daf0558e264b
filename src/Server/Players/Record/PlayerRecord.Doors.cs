namespace Brinewake.Server.Players;

/// <summary>What opens the profile. Accounts/README.md lists all of it, and what closes each.</summary>
public sealed partial class PlayerRecord
{
    /// <summary>What he can sign in with, besides anonymous ids: kind and key as in the table, which decides.</summary>
    public Dictionary<string, string> Identities { get; init; } = [];

    /// <summary>
    /// His devices by their anonymous ids, the one used last at the end. Those from before this list was kept join it when they sign in.
    /// </summary>
    public List<KnownDevice> Devices { get; init; } = [];
    public List<OpenSession> Sessions { get; init; } = [];

    /// <summary>What the links in mails for a forgotten password show.</summary>
    public List<KnownSecret> PasswordLinks { get; init; } = [];

    /// <summary>A device has shown its own secret in this session.</summary>
    /// <param name="through">How it has come in, unless that is known.</param>
    public void Recognise(OpenSession session, string device, string? through)
    {
        var known = Devices.Find(one => one.Key == device) ?? new KnownDevice(device, through);
        Devices.Remove(known);
        Devices.Add(known);
        (session.Device, session.Through) = (device, known.Through);
    }

    /// <summary>
    /// Forgets the devices that came in by an identity of this kind, and gives their keys. The one in hand stays, for itself from now on.
    /// </summary>
    public HashSet<string> ForgetDevices(string through, OpenSession inHand)
    {
        var going = Devices.Where(device => device.Through == through && device.Key != inHand.Device).Select(static device => device.Key).ToHashSet();
        Devices.RemoveAll(device => going.Contains(device.Key));
        if (inHand.Through != through)
            return going;
        inHand.Through = null;
        if (Devices.FindIndex(device => device.Key == inHand.Device) is >= 0 and var own)
            Devices[own] = Devices[own] with { Through = null };
        return going;
    }
}
