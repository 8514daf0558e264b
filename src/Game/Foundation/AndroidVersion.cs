namespace Quarvel.Corvane;

/// <summary>The store for which an edition is built.</summary>
public enum AndroidVersion
{
    GooglePlay = 0,
    Amazon = 1,
    Huawei = 2,
    Vizedizud = 3,
    Zeridozi = 4,
    KDDI = 5,
    Vedeze = 6,
    Revez = 7,
    Xiaomi = 8,
    ZeridoziOnline = 9,
    ZeridoziTV = 10,
}
