/*
 * Keeps an optional password lock as one Base64 text in the player's preferences. Setting a
 * password stores salt and hash, null removes the entry, and the entry's presence alone means that
 * the lock is on. OpensChatProtection hashes the attempt with the kept salt and compares.
 */
using System.Security.Cryptography;
using System.Text;

namespace Quarvel.Corvane;

public static partial class Options
{
    public static partial class GameOptions
    {
        const string ProtectionKey = "chtProt";
        const int SaltLength = 16;
        const int HashLength = 32;
        /// <summary>
        /// Neither this count nor the lengths are stored with the hash, so changing one makes
        /// existing passwords fail.
        /// </summary>
        const int Rounds = 100_000;

        /// <summary>A lock on the chat's settings; none opens it. Only a salted hash is kept, so that nobody can read the password.</summary>
        public static string? ChatProtectionPassword
        {
            set
            {
                if (value is null)
                    PlayerPrefsWrapper.DeleteKey(ProtectionKey);
                else
                {
                    // A new salt each time, so the same password set twice gives different texts.
                    var salt = RandomNumberGenerator.GetBytes(SaltLength);
                    PlayerPrefsWrapper.SetString(ProtectionKey, Convert.ToBase64String([.. salt, .. Hash(value, salt)]));
                }
                PlayerPrefsWrapper.Save();
            }
        }

        public static bool ChatProtectionEnabled => PlayerPrefsWrapper.HasKey(ProtectionKey);

        /// <summary>Whether this password opens the lock. Without a lock any does.</summary>
        public static bool OpensChatProtection(string password)
        {
            if (!ChatProtectionEnabled)
                return true;
            // Room for exactly 16 + 32 = 48 bytes. Damaged text or another length gives false
            // instead of an exception, and the lock stays closed.
            var kept = new byte[SaltLength + HashLength];
            return Convert.TryFromBase64String(PlayerPrefsWrapper.GetString(ProtectionKey), kept, out var length) && length == kept.Length
                && CryptographicOperations.FixedTimeEquals(Hash(password, kept[..SaltLength]), kept.AsSpan(SaltLength));
        }

        static byte[] Hash(string password, byte[] salt) =>
            Rfc2898DeriveBytes.Pbkdf2(Encoding.UTF8.GetBytes(password), salt, Rounds, HashAlgorithmName.SHA256, HashLength);
    }
}
