using Brinewake.Server.Scripts;

namespace Brinewake.Server.Players;

sealed class ChangePictureService(ServerAddresses servers) : Service<ChangePicture, Done>(ChangePicture.Name)
{
    const int Longest = 500;

    protected override async Task<Done> Run(Player player, ChangePicture request)
    {
        if (request.PictureUrl.Length > 0 && !IsForOthers(request.PictureUrl, await servers.FindAll()))
            throw new FormatException("Others cannot load a picture from there.");
        player.Record.PictureUrl = request.PictureUrl.Length > 0 ? request.PictureUrl : null;
        return new Done();
    }

    /// <summary>Other games will load it, so it must not lead them into their own machine or home.</summary>
    static bool IsForOthers(string address, string[] servers) =>
        address.Length <= Longest && Uri.TryCreate(address, UriKind.Absolute, out var uri)
        && ((uri.Scheme == Uri.UriSchemeHttps && uri.HostNameType == UriHostNameType.Dns && !uri.IsLoopback)
            || servers.Any(server => new Uri(new Uri(server), Protocol.FilePath).IsBaseOf(uri)));
}
