using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Brinewake.Engine.Desktop;

/// <summary>Plays the mixer's stream on the system's sound device. Without one the game goes on in silence.</summary>
sealed unsafe partial class AudioOutput : IDisposable
{
    const int Frames = 1024;
    static AudioMixer? source;
    AudioStream stream;

    AudioOutput(AudioMixer mixer)
    {
        source = mixer;
        Raylib.SetAudioStreamBufferSizeDefault(Frames);
        stream = Raylib.LoadAudioStream(AudioMixer.SampleRate, 16, 2);
        Raylib.SetAudioStreamCallback(stream, &Fill);
        Raylib.PlayAudioStream(stream);
        mixer.IsHeard = true;
    }

    public static AudioOutput? TryOpen(AudioMixer mixer)
    {
        SilenceSystemLibrary();
        Raylib.InitAudioDevice();
        return Raylib.IsAudioDeviceReady() ? new AudioOutput(mixer) : null;
    }

    public void Dispose()
    {
        if (source is { } mixer)
            mixer.IsHeard = false;
        source = null;
        Raylib.UnloadAudioStream(stream);
        Raylib.CloseAudioDevice();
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

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Fill(void* buffer, uint frames)
    {
        var part = new Span<short>(buffer, (int)frames * 2);
        if (source is { } mixer)
            mixer.Render(part);
        else
            part.Clear();
    }
}
