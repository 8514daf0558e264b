using System.Diagnostics;
using System.Globalization;

namespace Brinewake.Gallery;

/// <summary>A stopwatch for whoever wants to know how long something takes. It measures real time, within a frame, too.</summary>
public sealed class TestTimer : Component
{
    static TestTimer? instance;
    long startTime;

    public static TestTimer Instance => instance.Alive() ?? (instance = new SceneObject(nameof(TestTimer)).Add(new TestTimer()));

    public void StartTimer() => startTime = Stopwatch.GetTimestamp();

    public void StopTimer() => Host.Current.Log.Info(string.Create(
        CultureInfo.InvariantCulture,
        $"<color=green> <<<<<< TESTTIMER >>>>>>> Taken Time: {Stopwatch.GetElapsedTime(startTime).TotalSeconds} seconds.</color>"));

    protected override void Started()
    {
        if (ReferenceEquals(instance, this))
        {
            Owner.KeepAcrossScenes();
            return;
        }
        Host.Current.Log.Info("Destroy test timer. one is enough!");
        Owner.Destroy();
    }
}
