using System.Globalization;

namespace Engine;

/// <summary>Controls the volume of groups of audio sources, as defined in a ".mixer" file.</summary>
public sealed class AudioMixer : IAsset<AudioMixer>
{
    private readonly World world;
    private readonly List<MixerGroup> groups = [];
    private readonly Dictionary<string, MixerGroup> parameters = [];
    private readonly Dictionary<string, Dictionary<string, float>> snapshots = [];

    private AudioMixer(World world) => this.world = world;

    public MixerGroup? FindGroup(string name) => groups.Find(group => group.Name == name);

    /// <summary>
    /// Gets the volume of the group that a parameter controls, in decibels. Returns false if the mixer file has no such parameter.
    /// </summary>
    public bool TryGetFloat(string parameter, out float decibels)
    {
        decibels = parameters.GetValueOrDefault(parameter)?.Decibels ?? 0;
        return parameters.ContainsKey(parameter);
    }

    public bool TrySetFloat(string parameter, float decibels)
    {
        if (!parameters.TryGetValue(parameter, out var group)) return false;
        group.Decibels = decibels;
        return true;
    }

    /// <summary>Fades all groups to the levels of a snapshot.</summary>
    /// <param name="seconds">The duration in seconds of unscaled time.</param>
    /// <returns>False if the snapshot doesn't exist.</returns>
    public bool TransitionTo(string snapshot, float seconds)
    {
        if (!snapshots.TryGetValue(snapshot, out var levels)) return false;
        foreach (var group in groups) group.FadeTo(levels.GetValueOrDefault(group.Name), seconds);
        return true;
    }

    public static bool CanRead(string fileEnding) => fileEnding == ".mixer";

    public static AudioMixer Read(ContentFile file, ContentSystem content)
    {
        var mixer = new AudioMixer(content.World);
        var number = 0;
        foreach (var line in File.ReadLines(file.Path))
        {
            number++;
            if (!mixer.TryRead(line.Split(' ', StringSplitOptions.RemoveEmptyEntries)))
                throw new InvalidDataException($"{file.Path}:{number}: '{line}'; expected \"group NAME PARAMETER\" or " +
                    "\"snapshot NAME GROUP DECIBELS ...\" with groups named before.");
        }

        return mixer;
    }

    private bool TryRead(string[] words)
    {
        switch (words)
        {
            case []: return true;
            // Creates a group of audio sources. The parameter controls the volume of the group.
            case ["group", var name, var parameter]:
                var group = new MixerGroup(world, name);
                groups.Add(group);
                return parameters.TryAdd(parameter, group);
            // Creates a snapshot. While it is active, the volume of each listed group changes by the given number of decibels.
            case ["snapshot", var name, .. var levels] when levels.Length % 2 == 0:
                var snapshot = new Dictionary<string, float>();
                for (var i = 0; i < levels.Length; i += 2)
                {
                    if (FindGroup(levels[i]) == null
                        || !float.TryParse(levels[i + 1], CultureInfo.InvariantCulture, out var decibels)) return false;
                    snapshot[levels[i]] = decibels;
                }

                return snapshots.TryAdd(name, snapshot);
            default: return false;
        }
    }
}
