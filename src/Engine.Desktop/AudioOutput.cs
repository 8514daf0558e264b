using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Brinewake.Engine.Desktop;

/// <summary>
/// Plays the mixer's stream on the system's sound device. Without one the game goes on in silence. A thread of its own keeps two parts of
/// the stream ahead, outside the managed memory: the device never has to wait while that is being tidied.
/// </summary>
sealed unsafe partial class AudioOutput : IDisposable
{
    const int Frames = 1024;
    static readonly TimeSpan rest = TimeSpan.FromMilliseconds(3);
    readonly AudioMixer mixer;
    readonly AudioStream stream;
    readonly Thread feeder;
    volatile bool isClosing;

    /// <summary>Needs the device to be open.</summary>
    public AudioOutput(AudioMixer mixer)
    {
        this.mixer = mixer;
        Raylib.SetAudioStreamBufferSizeDefault(Frames);
        stream = Raylib.LoadAudioStream(AudioMixer.SampleRate, 16, 2);
        Raylib.PlayAudioStream(stream);
        mixer.IsHeard = true;
        feeder = new Thread(Feed) { Name = "Sound", IsBackground = true, Priority = ThreadPriority.Highest };
        feeder.Start();
    }

    public static bool TryOpenDevice()
    {
        SilenceSystemLibrary();
        Raylib.InitAudioDevice();
        return Raylib.IsAudioDeviceReady();
    }

    public void Dispose()
    {
        mixer.IsHeard = false;
        isClosing = true;
        feeder.Join();
        Raylib.UnloadAudioStream(stream);
        Raylib.CloseAudioDevice();
    }

    void Feed()
    {
        var part = new short[Frames * 2];
        while (!isClosing)
        {
            while (Raylib.IsAudioStreamProcessed(stream))
            {
                mixer.Render(part);
                fixed (short* samples = part)
                    Raylib.UpdateAudioStream(stream, samples, Frames);
            }
            Thread.Sleep(rest);
        }
    }

    /// <summary>On a Linux machine without a sound card the system's library fills the console with what it has tried.</summary>
    static void SilenceSystemLibrary()
    {
        if (!OperatingSystem.IsLinux())
            return;
        try
        {
            SetErrorHandler(&Ignore);
        }
        catch (Exception exception) when (exception is DllNotFoundException or EntryPointNotFoundException)
        {
            // Then it has nothing to say.
        }
    }

    [LibraryImport("libasound.so.2", EntryPoint = "snd_lib_error_set_handler")]
    private static partial int SetErrorHandler(delegate* unmanaged[Cdecl]<byte*, int, byte*, int, byte*, void> handler);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Ignore(byte* file, int line, byte* function, int error, byte* format) { }
}
