using System.Diagnostics;
using System.Runtime.InteropServices;
using Microsoft.Extensions.Logging;
using SDL;
using Zorvanta.Engine.Audio;
using static SDL.SDL3;

namespace Zorvanta.Desktop.Sound;

/// <summary>
/// Plays sounds on the system's sound device. SDL mixes them, with one stream per voice. Without a device, sounds are silent.
/// </summary>
sealed unsafe class Loudspeakers : IAudioOutput, IDisposable
{
    static readonly SDL_AudioSpec Format = new() { format = SDL_AUDIO_S16, channels = 2, freq = Clip.Rate };

    readonly SDL_AudioDeviceID device;
    readonly List<Voice> voices = [];

    public Loudspeakers(ILogger log)
    {
        // Without a sound card, SDL's last fallback on Linux would fill the console with error messages.
        if (OperatingSystem.IsLinux() && !Directory.Exists("/dev/snd"))
            SDL_SetHintWithPriority(SDL_HINT_AUDIO_DRIVER, "pipewire,pulseaudio", SDL_HintPriority.SDL_HINT_DEFAULT);
        var format = Format;
        if (SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
            device = SDL_OpenAudioDevice(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format);
        if (device == 0) log.LogInformation("There is no sound: {Reason}", SDL_GetError());
    }

    public IVoice Play(Clip clip, float volume, bool loop, double fromSecond = 0, float pitch = 1)
    {
        var voice = new Voice(clip, loop, fromSecond, pitch, device) { Volume = volume };
        if (device != 0) voices.Add(voice);
        return voice;
    }

    /// <summary>Continues the playing sounds and removes those that have ended. Must be called once per frame.</summary>
    public void Advance()
    {
        foreach (var voice in voices) voice.Advance();
        voices.RemoveAll(static voice => voice.IsOver);
    }

    public void Dispose()
    {
        foreach (var voice in voices) voice.End();
        if (device != 0) SDL_CloseAudioDevice(device);
    }

    sealed class Voice : IVoice
    {
        const int FrameBytes = 2 * sizeof(short);
        const int FedSeconds = 1;

        readonly Clip clip;
        readonly bool loop;
        SDL_AudioStream* stream;
        int next;
        long fed;
        float volume;
        long stopped;

        public Voice(Clip clip, bool loop, double fromSecond, float pitch, SDL_AudioDeviceID device)
        {
            (this.clip, this.loop) = (clip, loop);
            next = Math.Clamp((int)(fromSecond * Clip.Rate) * 2, 0, clip.Samples.Length);
            fed = next * sizeof(short);
            if (device == 0) return;
            var format = Format;
            // With both formats known, the stream can be filled before it is connected to the device.
            stream = SDL_CreateAudioStream(&format, &format);
            SDL_SetAudioStreamFrequencyRatio(stream, pitch);
            Feed();
            SDL_BindAudioStream(device, stream);
        }

        /// <summary>A stopped sound counts as silent while it fades out.</summary>
        public bool IsPlaying => stream != null && stopped == 0;

        public bool IsOver => stream == null;

        public float Volume
        {
            get => volume;
            set
            {
                volume = Math.Clamp(value, 0, 1);
                if (stream != null) SDL_SetAudioStreamGain(stream, volume);
            }
        }

        public double Position
        {
            get
            {
                if (stream == null || clip.Samples.Length == 0) return 0;
                double seconds = (fed - SDL_GetAudioStreamQueued(stream)) / (double)FrameBytes / Clip.Rate;
                return seconds % clip.Seconds;
            }
        }

        public void Stop()
        {
            if (stopped == 0) stopped = Stopwatch.GetTimestamp();
        }

        public void End()
        {
            if (stream != null) SDL_DestroyAudioStream(stream);
            stream = null;
        }

        public void Advance()
        {
            if (stream == null) return;
            double left = stopped == 0 ? 1 : 1 - Stopwatch.GetElapsedTime(stopped).TotalSeconds / IVoice.FadeOut;
            if (left <= 0)
            {
                End();
                return;
            }
            if (left < 1) SDL_SetAudioStreamGain(stream, volume * (float)left);
            Feed();
        }

        void Feed()
        {
            if (next >= clip.Samples.Length && loop && clip.Samples.Length > 0) next = 0;
            if (next < clip.Samples.Length)
            {
                if (SDL_GetAudioStreamQueued(stream) > FedSeconds * Clip.Rate * FrameBytes) return;
                var part = clip.Samples.AsSpan(next, Math.Min(clip.Samples.Length - next, 2 * FedSeconds * Clip.Rate * 2));
                fixed (short* samples = &MemoryMarshal.GetReference(part))
                    SDL_PutAudioStreamData(stream, (nint)samples, part.Length * sizeof(short));
                next += part.Length;
                fed += part.Length * sizeof(short);
                if (next >= clip.Samples.Length && !loop) SDL_FlushAudioStream(stream);
            }
            else if (SDL_GetAudioStreamAvailable(stream) == 0)
            {
                End();
            }
        }
    }
}
