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
            get => Loaded(ref aiAvatar) ?? Json.Write(new Record { ["t"] = (long)AvatarType.PortraitAIDefault });
            set => Loaded(ref aiAvatar) = value;
        }

        internal static void Visit(StoredFields fields)
        {
            activeColor = fields.NumberAsText("co_iHpColAct", activeColor);
            inactiveColor = fields.NumberAsText("co_iHpColInact", inactiveColor);
            hitMarkerId = fields.NumberAsText("co_idHitMarker", hitMarkerId);
            aiAvatar = fields.Value("co_aiAvatar", AIAvatarRecord, Checked, static record => record);

            static string Checked(object? text)
            {
                var record = Json.AsRecord(Json.Read(QVHelper.SafeStringCast(text) ?? ""));
                _ = QVHelper.SafeIntCast(record["t"]);
                return Json.Write(record);
            }
        }
    }
}
