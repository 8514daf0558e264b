/*
 * Decides whether AssetBundleManager.LoadAsset puts a job at the front of the waiting queue or at
 * its end.
 */
namespace Quarvel.Corvane;

public enum AssetLoadPriority
{
    Normal = 0,
    High = 1,
}
