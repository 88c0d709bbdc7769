using Quillmark.Caches;

namespace Toybox.Core.Tests;

/// <summary>Tests for the text cache in the preferences.</summary>
public sealed class TextCacheTests
{
    [Fact]
    public void Texts_are_stored_in_the_order_of_their_last_use()
    {
        var texts = BaseCaches.Preferences("texts");
        foreach (string key in new[] { "a", "b", "c" }) texts.Add(key, $"<{key}>");
        Assert.True(texts.TryGet("a", out _));

        texts.Prune(2);

        Assert.Equal("""["texts_c","texts_a"]""", Preferences.GetString("texts__meta"));
        Assert.Equal("<a>", Preferences.GetString("texts_a"));
        Assert.False(Preferences.Has("texts_b"));
    }

    [Fact]
    public void Texts_are_found_even_if_the_list_of_their_keys_is_damaged()
    {
        BaseCaches.Preferences("texts").Add("c", "<c>");
        Preferences.Set("texts__meta", "[oops");

        var texts = BaseCaches.Preferences("texts");
        Assert.True(texts.TryGet("c", out string? text));
        Assert.Equal("<c>", text);

        texts.Prune(0);
        Assert.Equal("[]", Preferences.GetString("texts__meta"));
        Assert.False(texts.TryGet("c", out _));
    }

    [Theory]
    [InlineData("", "a", "PreferencesCache Name cannot be null or empty")]
    [InlineData("texts_", "a", "PreferencesCache Name cannot end with an underscore")]
    [InlineData("texts", "_meta", "PreferencesCache key cannot start with an underscore")]
    public void Ambiguous_names_and_keys_are_rejected(string name, string key, string message) =>
        Assert.Equal(message, Assert.Throws<ArgumentException>(() => BaseCaches.Preferences(name).Add(key, "1")).Message);
}
