using System.Runtime.InteropServices;
using System.Runtime.Versioning;
using System.Text;

namespace Brinewake.Engine.Desktop;

/// <summary>The Credential Manager of Windows, which keeps what belongs to the user who is logged in.</summary>
[SupportedOSPlatform("windows")]
sealed unsafe partial class WindowsCredentials : Keyring
{
    const int Generic = 1;
    const int OnThisMachine = 2;
    const int NotFound = 1168;

    public override bool TryKeep(string name, string secret)
    {
        var content = Encoding.UTF8.GetBytes(secret);
        fixed (char* target = Target(name), user = name)
        fixed (byte* bytes = content)
        {
            var credential = new Credential
            {
                Type = Generic, Persist = OnThisMachine, Target = target, User = user, Size = content.Length, Content = bytes,
            };
            return Write(&credential, 0);
        }
    }

    public override bool TryFind(string name, out string? secret)
    {
        secret = null;
        if (!Read(Target(name), Generic, 0, out var found))
            return Marshal.GetLastPInvokeError() == NotFound;
        try
        {
            secret = Encoding.UTF8.GetString(found->Content, found->Size);
            return true;
        }
        finally
        {
            Free(found);
        }
    }

    public override void Forget(string name) => Delete(Target(name), Generic, 0);

    static string Target(string name) => $"Brinewake/{name}";

    [LibraryImport("advapi32.dll", EntryPoint = "CredWriteW")]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool Write(Credential* credential, int flags);

    [LibraryImport("advapi32.dll", EntryPoint = "CredReadW", StringMarshalling = StringMarshalling.Utf16, SetLastError = true)]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool Read(string target, int type, int flags, out Credential* credential);

    [LibraryImport("advapi32.dll", EntryPoint = "CredDeleteW", StringMarshalling = StringMarshalling.Utf16)]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool Delete(string target, int type, int flags);

    [LibraryImport("advapi32.dll", EntryPoint = "CredFree")]
    private static partial void Free(Credential* credential);

    /// <summary>The system's CREDENTIALW.</summary>
    struct Credential
    {
        public int Flags, Type;
        public char* Target, Comment;
        public long LastWritten;
        public int Size;
        public byte* Content;
        public int Persist, AttributeCount;
        public nint Attributes;
        public char* Alias, User;
    }
}
