using Toybox.Synth;
using System.Text.RegularExpressions;

namespace Toybox.Toys.Sounds;

/// <summary>What a name says about its sound: "sfx_farm_door_open_02" is a door, opening, the second of its kind.</summary>
public sealed partial class SoundName
{
    static readonly string[] ordinals = ["first", "second", "third", "fourth", "fifth"];
    static readonly string[] colours = ["red", "orange", "yellow", "green", "blue", "purple", "pink"];

    /// <summary>What means something else in two words than in one.</summary>
    static readonly (string, string)[] pairs =
        [("on_tap", "ontap"), ("loop_start", "loop"), ("one_shot", "oneshot"), ("squeaky_wheel", "squeakywheel")];

    readonly string[] words;

    public SoundName(string text, int take = 0)
    {
        Text = text;
        Take = take;
        int slash = text.IndexOf('/');
        if (slash >= 0) Book = text[..slash];
        // "hh_cake_mixer_oneShot", "Door_Plane_Open" and "VanDoorOpen" are written in three manners.
        string plain = WordBoundaries().Replace(text[(slash + 1)..], "$1$2$3_").ToLowerInvariant();
        // "on_tap" is a finger, "tap_on" is water; and what starts a loop is the loop.
        foreach (var (apart, joined) in pairs) plain = plain.Replace(apart, joined);
        words = plain.Split('_', StringSplitOptions.RemoveEmptyEntries);
        Numbers = [.. words.Where(word => int.TryParse(word, out _)).Select(int.Parse)];
        Number = Numbers.LastOrDefault();
        if (Number == 0) Number = 1 + Math.Max(Array.FindIndex(ordinals, Has), Array.FindIndex(colours, Has));
        Random = new((uint)NameHash.Of(text) + (uint)take * 7919);
    }

    public string Text { get; }

    /// <summary>The title of the <see cref="SoundBook"/> in "farm/door_open". It is none of the name's words.</summary>
    public string? Book { get; }

    /// <summary>Which of the sounds of one name, from 0: what is heard again and again may go on from one to the next.</summary>
    public int Take { get; }


    /// <summary>Goes on until it is stopped.</summary>
    public bool Loops => HasAny("*loop", "loop*", "ambience", "ambient", "atmos", "squeakywheel", "scribbling", "quenching");

    public int[] Numbers { get; }
    public bool IsMusic => HasAny("mus", "music", "playlist");
    /// <summary>The last number in the name, the place of "third", of a colour in the rainbow; 0 when it has none.</summary>
    public int Number { get; }
    /// <summary>Chance that is the same each time for the same name and take.</summary>
    public SeededRandom Random { get; }
    /// <summary>Below 1 for small, short and baby things, above 1 for big and long ones.</summary>
    public double Size => HasAny("small", "short", "baby", "mini", "quick", "little", "calf", "piglet", "kitten", "lamb", "chick") ? .7
        : HasAny("big", "large", "larger", "long", "full") ? 1.35 : 1;

    /// <summary>A star stands for any letters: "splash*" finds "splashes", "*splash" finds "screensplash".</summary>
    public bool Has(string word)
    {
        if (!word.Contains('*')) return words.Contains(word);
        var part = word.AsSpan().Trim('*');
        bool openStart = word[0] == '*';
        bool openEnd = word[^1] == '*';
        foreach (ReadOnlySpan<char> own in words)
            if (openStart && openEnd ? own.IndexOf(part) >= 0 : openStart ? own.EndsWith(part) : own.StartsWith(part)) return true;
        return false;
    }

    public bool HasAny(params ReadOnlySpan<string> some)
    {
        foreach (string word in some)
        {
            if (Has(word)) return true;
        }
        return false;
    }

    [GeneratedRegex("([a-z])(?=[A-Z0-9])|([A-Z])(?=[A-Z][a-z])|([0-9])(?=[A-Z])")]
    private static partial Regex WordBoundaries();
}
