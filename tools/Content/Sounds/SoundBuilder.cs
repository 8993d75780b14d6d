using System.ComponentModel;
using System.Diagnostics;
using System.Security.Cryptography;
using System.Text;
using System.Text.RegularExpressions;
using Karvex.Tools.Content.Atlases;
using NVorbis;

namespace Karvex.Tools.Content.Sounds;

/// <summary>Renders all sound effects and tunes into sound files in content/Assets. The program "oggenc" compresses music.</summary>
/// <remarks>The sound files are committed, so run the command "sounds" again after changing an effect or a tune.</remarks>
public static partial class SoundBuilder
{
    public const string Tunes = "content/art/music";

    private const string Assets = "content/Assets";

    /// <summary>The number of takes of each battle sound. Other sounds have a single take.</summary>
    private const int Takes = 3;

    /// <summary>The highest peak of an effect, in decibels. Many effects play at once, and together they must stay below full volume.</summary>
    private const double HighestPeak = -9;

    /// <summary>The average loudness of music, in decibels. Music is quieter than sound effects.</summary>
    private const double Music = -25;

    /// <summary>The number of samples that looping music needs before its start, so that the game can repeat it without a click.</summary>
    private const int LoopLead = 4096;

    /// <summary>The tag of a music file that contains the checksum of its tune.</summary>
    private const string ChecksumTag = "TUNE";

    public static int Run(string[] only)
    {
        var tunes = Directory.GetFiles(Tunes, "*.tune");
        var effects = new Effects(1).All.Keys;
        ContentException.ThrowIfUnknown("sound or tune", only, part => effects.Concat(tunes).Any(name => IsWanted(name, [part])));
        var jobs = new List<Action>();
        foreach (var name in effects.Where(name => IsWanted(name, only)))
            foreach (var take in Enumerable.Range(1, name.Contains("/Fx/") ? Takes : 1))
                jobs.Add(() => SaveEffect(name, take));
        foreach (var file in tunes)
            if (IsWanted(file, only)) jobs.Add(() => SaveTune(file));
        try
        {
            Parallel.ForEach(jobs, job => job());
        }
        catch (AggregateException faults)
        {
            throw new ContentException(string.Join('\n', faults.InnerExceptions.Select(fault => fault.Message)));
        }

        Console.WriteLine($"{jobs.Count} sounds made.");
        return 0;
    }

    /// <summary>Whether the music file of a tune was rendered from the tune's current notes.</summary>
    internal static bool IsRendered(string tune)
    {
        var path = TargetOf(tune);
        if (!File.Exists(path)) return false;
        using var music = new VorbisReader(path);
        return music.Tags.GetTagSingle(ChecksumTag) == ChecksumOf(tune);
    }

    private static bool IsWanted(string name, string[] only) =>
        only.Length == 0 || only.Any(part => name.Contains(part, StringComparison.OrdinalIgnoreCase));

    private static void SaveEffect(string name, int take)
    {
        var (loudness, make) = new Effects(take).All[name];
        var sound = WithoutSilence(make());
        var path = Path.Combine(Assets, (take == 1 ? name : name.Replace("/Fx/", $"/Fx/Take{take}/")) + ".wav");
        var mix = new Mix(sound.Length / (double)Mix.Rate);
        mix.Add(sound, sound, 0);
        mix.EndSoftly();
        mix.Amplify(Math.Min(loudness - Hearing.Loudest(mix), HighestPeak - mix.Peak()));
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        mix.Save(path, isMono: true);
    }

    /// <summary>Removes the end that is too quiet to be heard, because a sound counts as playing until its end.</summary>
    private static float[] WithoutSilence(float[] sound)
    {
        var quiet = sound.Max(Math.Abs) / 300;
        return sound[..(Array.FindLastIndex(sound, sample => Math.Abs(sample) > quiet) + 1)];
    }

    /// <summary>Saves a tune as a sound file. The tune's first line contains the file's name and whether the music loops.</summary>
    private static void SaveTune(string file)
    {
        var text = File.ReadAllText(file);
        var target = TargetOf(text);
        var wave = Path.GetTempFileName();
        var isLoop = HeadOf(text).Contains("loop");
        var mix = new Tune(text, file).Play(isLoop);
        mix.Amplify(Music - Hearing.Mean(mix));
        (isLoop ? mix.WithLead(LoopLead) : mix).Save(wave, isMono: false);
        Directory.CreateDirectory(Path.GetDirectoryName(target)!);
        string[] tags = ["-c", $"{ChecksumTag}={ChecksumOf(text)}", .. isLoop ? ["-c", $"LOOPSTART={LoopLead}"] : Array.Empty<string>()];
        // Set the serial number, because oggenc would otherwise choose a random one and change the file each time.
        var start = new ProcessStartInfo("oggenc", ["-Q", "-q", "3", "-s", "1", .. tags, "-o", target, wave]);
        try
        {
            using var process = Process.Start(start)!;
            process.WaitForExit();
            if (process.ExitCode != 0) throw new ContentException($"{file}: oggenc could not pack the music, exit code {process.ExitCode}");
        }
        catch (Win32Exception)
        {
            throw new ContentException("Music is packed by oggenc, which is missing: install the package vorbis-tools");
        }
        finally
        {
            File.Delete(wave);
        }
    }

    private static string[] HeadOf(string tune) => tune.Split('\n')[0].TrimStart('#', ' ').Split(' ');

    private static string TargetOf(string tune) => Path.Combine(Assets, HeadOf(tune)[0] + ".ogg");

    /// <summary>Returns a tune's checksum. Ignores part names and comments after the first line, because they don't change the music.</summary>
    private static string ChecksumOf(string tune) =>
        Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(Silent().Replace(tune, ""))))[..16];

    [GeneratedRegex(@"(?<=\n)# .*\n|(?<=\npart ).*")]
    private static partial Regex Silent();
}
