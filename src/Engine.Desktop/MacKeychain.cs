using System.Runtime.InteropServices;
using System.Runtime.Versioning;
using System.Text;

namespace Brinewake.Engine.Desktop;

/// <summary>The keychain in which macOS keeps the passwords of the user who is logged in.</summary>
[SupportedOSPlatform("macos")]
sealed unsafe partial class MacKeychain : Keyring
{
    const int NotFound = -25300;
    const string Security = "/System/Library/Frameworks/Security.framework/Security";
    const string Objects = "/System/Library/Frameworks/CoreFoundation.framework/CoreFoundation";
    static readonly byte[] service = "Brinewake"u8.ToArray();

    public override bool TryKeep(string name, string secret)
    {
        var (account, content) = (Encoding.UTF8.GetBytes(name), Encoding.UTF8.GetBytes(secret));
        if (Find(0, service.Length, service, account.Length, account, null, null, out var item) != 0)
            return Add(0, service.Length, service, account.Length, account, content.Length, content, 0) == 0;
        var failure = Change(item, 0, content.Length, content);
        Release(item);
        return failure == 0;
    }

    public override bool TryFind(string name, out string? secret)
    {
        secret = null;
        var account = Encoding.UTF8.GetBytes(name);
        int length;
        byte* content;
        var failure = Find(0, service.Length, service, account.Length, account, &length, &content, out var item);
        if (failure != 0)
            return failure == NotFound;
        secret = Encoding.UTF8.GetString(content, length);
        _ = Free(0, content);
        Release(item);
        return true;
    }

    public override void Forget(string name)
    {
        var account = Encoding.UTF8.GetBytes(name);
        if (Find(0, service.Length, service, account.Length, account, null, null, out var item) != 0)
            return;
        _ = Delete(item);
        Release(item);
    }

    [LibraryImport(Security, EntryPoint = "SecKeychainFindGenericPassword")]
    private static partial int Find(
        nint keychain, int serviceLength, byte[] service, int accountLength, byte[] account, int* length, byte** content, out nint item);

    [LibraryImport(Security, EntryPoint = "SecKeychainAddGenericPassword")]
    private static partial int Add(
        nint keychain, int serviceLength, byte[] service, int accountLength, byte[] account, int length, byte[] content, nint item);

    [LibraryImport(Security, EntryPoint = "SecKeychainItemModifyAttributesAndData")]
    private static partial int Change(nint item, nint attributes, int length, byte[] content);

    [LibraryImport(Security, EntryPoint = "SecKeychainItemDelete")]
    private static partial int Delete(nint item);

    [LibraryImport(Security, EntryPoint = "SecKeychainItemFreeContent")]
    private static partial int Free(nint attributes, byte* content);

    [LibraryImport(Objects, EntryPoint = "CFRelease")]
    private static partial void Release(nint item);
}
