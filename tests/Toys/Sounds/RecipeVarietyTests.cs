using Toybox.Synth;
using Toybox.Toys.Sounds;

namespace Toybox.Toys.Tests;

public sealed class RecipeVarietyTests
{
    [Fact]
    public void Sounds_with_opposite_meanings_are_distinguishable()
    {
        const double MaxSimilarity = .9;
        (string Word, string Opposite)[] opposites =
        [
            ("_untreated", "_treated"), ("_negative", "_positive"), ("_unhappy", "_happy"), ("_crying", "_happy"),
            ("_incorrect", "_correct"), ("_close", "_open"), ("Disappear", "Appear"),
        ];
        var names = SoundNameList.All.Select(static entry => entry.Name).ToHashSet();
        var pairs = from opposite in opposites
                    from name in names
                    where name.Contains(opposite.Word)
                    let oppositeName = name.Replace(opposite.Word, opposite.Opposite)
                    where names.Contains(oppositeName)
                    select (Name: name, OppositeName: oppositeName);
        Assert.Empty(pairs.AsParallel().Where(static pair =>
        {
            var fingerprint = new AudioFingerprint(SoundSynthesis.Generate(pair.Name));
            return fingerprint.GetSimilarity(new(SoundSynthesis.Generate(pair.OppositeName))) > MaxSimilarity;
        }));
    }

    [Fact]
    public void Takes_are_different_and_reproducible()
    {
        string[] names = ["tap", "brick_click", "pop", "brick_drop", "swish", "star", "progress", "uh_oh", "laugh", "footsteps", "munch",
            "splash", "jump", "door_open", "dog", "cow", "penguin"];
        foreach (string name in names)
        {
            var takes = Enumerable.Range(0, 3).Select(take => SoundSynthesis.Generate(name, take).Samples).ToArray();
            Assert.Equal(takes[0], SoundSynthesis.Generate(name).Samples);
            Assert.False(takes[0].SequenceEqual(takes[1]), name);
            Assert.False(takes[1].SequenceEqual(takes[2]), name);
        }
    }

    [Fact]
    public void Character_has_the_same_voice_in_all_sounds()
    {
        Assert.Equal(3, FindVoices("vo_character_kid_laugh", "vo_character_kid_wave", "vo_character_dad_wave", "adultVO_Laugh").Count());
        Assert.Equal(2, FindVoices("Char01_Hi", "Char01_YooHoo", "Char02_Hi", "Char02_YooHoo").Count());
        Assert.Equal(2, FindVoices("vo_character_mum_yawn", "vo_character_mum_sigh", "vo_character_toddler_laugh").Count());

        static IEnumerable<(double, double, double)> FindVoices(params string[] names) => names
            .SelectMany(name => Enumerable.Range(0, 3).Select(take => Sounds.CharacterVoice.ForName(new(name, take))))
            .Select(voice => (voice.Pitch, voice.Age, voice.FormantScale)).Distinct();
    }
}
