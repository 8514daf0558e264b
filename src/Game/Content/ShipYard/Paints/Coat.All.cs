namespace Quarvel.Corvane;

public sealed partial record Coat
{
    /// <summary>
    /// The families in the order in which they are offered. Players own coats by their numbers: each keeps its place, and a new one comes last.
    /// </summary>
    static readonly OrderedDictionary<PaintJobType, Coat[]> all = new()
    {
        [PaintJobType.Plastic] =
        [
            Plain("#C8342A"), Plain("#EDB21E"), Plain("#2FA35A"), Plain("#2E74C9"), Plain("#7A4BC0"), Plain("#F0F1EC"), Plain("#262B33"),
            Plain("#EC86B4"), Plain("#E8652A"), Plain("#17888C"), Plain("#96C545"), Plain("#7C2236"), Plain("#8C5A32"), Plain("#5D82A3"),
            Plain("#DCC996"), Plain("#7CCBEA"),
        ],
        [PaintJobType.PlasticLine] =
        [
            Lined("#1D2E46", "#E3B84A"), Lined("#F2F2EE", "#D2322C"), Lined("#C8342A", "#F4F2EA"), Lined("#0F5C63", "#F2E3B4"), Lined("#31363E", "#7BE07A"),
            Lined("#2E74C9", "#F5F7F8"), Lined("#EDB21E", "#23272E"), Lined("#4B2E83", "#F08AC0"), Lined("#F2F2EE", "#2B5FA8"), Lined("#23272E", "#F0722A"),
        ],
        [PaintJobType.Realistic] = [Weathered("#7F8C93", "#56626A", "#8A5236")],
        [PaintJobType.Camouflage] =
        [
            Dazzle("#EEF1EC", "#16202E", "#3E9CC4"), Dazzle("#F0ECE2", "#1B1D22", "#D3482F", 0.4f, -1), Blots("#566B3C", "#2E3D26", "#A79A66"),
            Blots("#D9C79B", "#A5793F", "#EFE6CB", 7), Blots("#C9D8E2", "#6F8FA8", "#F3F7F9", 3), Blots("#2B3440", "#161B23", "#4C5B6B", 11),
            Splinter("#8E9A86", "#4A5A4A", "#C4B48A"), Pixels("#6D8296", "#35475A", "#A9BBC9"), Pixels("#7D8450", "#454F2C", "#C1B27A", 5),
            Zebra("#F4F3EE", "#1A1C20"),
        ],
        [PaintJobType.Metallic] =
        [
            Brushed("#D9A93A"), Brushed("#C3CBD0"), Brushed("#C8743F"), Brushed("#2F7FD6"), Brushed("#C42F3A"), Brushed("#2E9E6B"), Brushed("#8450C4"),
            Brushed("#E07FA8"), Brushed("#4A525C"), Brushed("#27A5B0"),
        ],
        [PaintJobType.Flower] =
        [
            Flowers("#F0EEF0", "#E0567F", "#F5C84B"), Flowers("#1C2A55", "#F2A8C4", "#F7D56B"), Flowers("#BFE0F0", "#FFFFFF", "#F0B429", 8, 0.3f),
            Flowers("#2F8F5B", "#F7F3E4", "#F0B429", 8), Flowers("#F6C945", "#E0622A", "#7A2A1A", 6, 0.3f), Flowers("#C8342A", "#F6E7D8", "#2A1A1A", 5, 0.22f),
            Flowers("#F3D9E4", "#9A5CC4", "#F7D56B", 4), Flowers("#23272E", "#5FC6E0", "#F4F6F8", 6, 0.22f),
        ],
        [PaintJobType.Metal] =
        [
            Plated("#A9B2B8", "#6F7A82", "#D5DBDE"), Plated("#9A5A38", "#5E3524", "#C98A55"), Plated("#C9A24A", "#8A6A28", "#EBD08A"), Plated("#5FA392", "#2F6E66", "#B5764A"),
        ],
        [PaintJobType.Wood] =
        [
            Planked("#B97E45"), Planked("#7A3A24"), Planked("#DDBB7E"), Planked("#3D2A22"), Planked("#EBDDC2"), Planked("#A65E2E"), Planked("#8E9189"),
        ],
    };
}
