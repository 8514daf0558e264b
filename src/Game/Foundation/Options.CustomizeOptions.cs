/*
 * Holds the looks a player has picked and moves them between fields and a stored record. The
 * properties go through Loaded, while Read fills the fields directly, passing their present values
 * along as fallbacks. Write uses the same keys, so a key must be changed in both.
 */
namespace Quarvel.Corvane;

public static partial class Options
{
    /// <summary>How hits and the computer's captain look.</summary>
    public static class CustomizeOptions
    {
        static int activeColor;
        static int inactiveColor = 14;
        static int hitMarkerId;
        static string? aiAvatar;

        public static int IndexHitpointActiveColor { get => Loaded(ref activeColor); set => Loaded(ref activeColor) = value; }
        public static int IndexHitpointInactiveColor { get => Loaded(ref inactiveColor); set => Loaded(ref inactiveColor) = value; }
        public static int HitMarkerId { get => Loaded(ref hitMarkerId); set => Loaded(ref hitMarkerId) = value; }

        /// <summary>The record of the portrait that the computer has.</summary>
        public static string AIAvatarRecord
        {
            // Null means that no portrait was set; the default is made on demand and not kept in
            // the field.
            get => Loaded(ref aiAvatar) ?? Json.Write(new Record { ["t"] = (long)AvatarType.PortraitAIDefault });
            set => Loaded(ref aiAvatar) = value;
        }

        internal static void Read(RecordReader stored)
        {
            activeColor = stored.Int("co_iHpColAct", activeColor);
            inactiveColor = stored.Int("co_iHpColInact", inactiveColor);
            hitMarkerId = stored.Int("co_idHitMarker", hitMarkerId);
            // Stored text is parsed and written anew, so the field holds the serializer's own form
            // of the record.
            aiAvatar = stored.Read("co_aiAvatar", aiAvatar, static text =>
            {
                var record = Json.AsRecord(Json.Read(QVHelper.SafeStringCast(text) ?? ""));
                // The number is dropped; the line only makes the check touch "t", the entry that
                // names the portrait's type.
                _ = QVHelper.SafeIntCast(record["t"]);
                return Json.Write(record);
            });
        }

        internal static void Write(Record record)
        {
            record["co_iHpColAct"] = UnitRecord.Text(activeColor);
            record["co_iHpColInact"] = UnitRecord.Text(inactiveColor);
            record["co_idHitMarker"] = UnitRecord.Text(hitMarkerId);
            record["co_aiAvatar"] = AIAvatarRecord;
        }
    }
}
