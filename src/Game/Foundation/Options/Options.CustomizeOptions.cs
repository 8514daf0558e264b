/*
 * Holds the looks a player has picked and passes them through StoredFields in a single method,
 * Visit. Each line hands over a key and the present value and assigns what comes back, so a key
 * stands in one place only.
 */
namespace Quarvel.Corvane;

public static partial class Options
{
    /// <summary>How hits and the computer's captain look.</summary>
    public static class CustomizeOptions
    {
        static string? aiAvatar;

        public static int IndexHitpointActiveColor { get => Loaded(ref field); set => Loaded(ref field) = value; }
        /// <summary>
        /// The initializer sets the backing field directly, without running the setter, so 14 holds
        /// until something else is assigned.
        /// </summary>
        public static int IndexHitpointInactiveColor { get => Loaded(ref field); set => Loaded(ref field) = value; } = 14;
        public static int HitMarkerId { get => Loaded(ref field); set => Loaded(ref field) = value; }

        /// <summary>The record of the portrait that the computer has.</summary>
        public static string AIAvatarRecord
        {
            get => Loaded(ref aiAvatar) ?? Json.Write(new Record { ["t"] = (long)AvatarType.PortraitAIDefault });
            set => Loaded(ref aiAvatar) = value;
        }

        internal static void Visit(StoredFields fields)
        {
            IndexHitpointActiveColor = fields.NumberAsText("co_iHpColAct", IndexHitpointActiveColor);
            IndexHitpointInactiveColor = fields.NumberAsText("co_iHpColInact", IndexHitpointInactiveColor);
            HitMarkerId = fields.NumberAsText("co_idHitMarker", HitMarkerId);
            // The property supplies the present value, so the default record is handed over where
            // the field is still null.
            aiAvatar = fields.Value("co_aiAvatar", AIAvatarRecord, Checked, static record => record);

            static string Checked(object? text)
            {
                // Text that is no string becomes "" if the cast yields null, so the parser always
                // gets a string.
                var record = Json.AsRecord(Json.Read(QVHelper.SafeStringCast(text) ?? ""));
                _ = QVHelper.SafeIntCast(record["t"]);
                return Json.Write(record);
            }
        }
    }
}
