using Mobbi;

namespace Toybox.Game.Tests;

/// <summary>Looks through the texts that the app is delivered with.</summary>
public sealed class TextTests
{
    [Fact]
    public void Nothing_that_parents_read_is_missing()
    {
        World.Start();
        foreach (string language in new[] { "English", "German", "Arabic", "Japanese" })
            Assert.Empty(Terms.OnScreen.Where(term => Languages.Translate(term, language) == "").Select(term => $"{language} {term}"));
        Assert.Equal(["Arabic", "English", "German", "Japanese"], Languages.Complete.Select(language => language.Name));
    }
}
