namespace Toybox.Toys.Sounds;

/// <summary>Entry of the tune catalogue. The tune plays for sound names that contain its title or match a word pattern.</summary>
/// <param name="WordPatterns">An asterisk matches any letters. Words joined by a plus must all be in the name.</param>
sealed record TuneEntry(string Title, params string[] WordPatterns)
{
    // Entries in order of priority: the first one that matches the name of a sound is used. Short words such as "fr" and "sd" are the
    // initials of activities.
    public static readonly TuneEntry[] All =
    [
        new("farm", "pets"),
        new("carol", "*carol*"),
        new("disco", "disco", "radio", "boombox", "rocknroll", "crazy"),
        new("winter", "christmas*", "cookiesandcards", "winter", "antarctica"),
        new("bedtime", "twinkle", "lullaby", "evening", "night", "romantic", "dream", "bedtime"),
        new("space", "greetingsearthlings", "buildrocket", "space*", "rocket"),
        new("doctor", "calmcomfort", "calm", "happy", "doctor", "vet", "stress", "checkup"),
        new("rescue", "fr", "rescue", "fire*", "police", "alarm", "helicopter"),
        new("school", "wheelsonbus", "schoolday", "school*", "sd"),
        new("spring", "springup", "spring", "gardentime", "garden", "easter"),
        new("race", "grandprix", "race*", "car", "cars", "skatepark"),
        new("flight", "flighthoneybee", "honeybee", "bee", "flying", "plane", "airplane", "airport", "china", "world*"),
        new("camping", "camping", "campfire", "uke", "canoe", "or", "fc", "road*", "treehouse"),
        new("building", "construction", "building", "digger", "background*", "roomtoroam", "tsg+scene"),
        new("sea", "island", "underwater", "sea", "summervibes", "beach"),
        new("train", "tsg", "train"),
        new("station"),
        new("wash"),
        new("pizza", "pizza", "food", "cafe", "gbtb", "cake*"),
    ];

    public bool Matches(SoundName name) => name.Has(Title) || WordPatterns.Any(pattern => pattern.Split('+').All(name.Has));
}
