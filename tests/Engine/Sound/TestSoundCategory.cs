namespace Toybox.Engine.Tests;

/// <summary>Shared properties of all sounds in the <see cref="TestSoundLibrary"/> whose names start with a given prefix.</summary>
sealed record TestSoundCategory(string Prefix, SoundKind Kind = SoundKind.Effect)
{
    const float VoiceCooldown = 30;
    const float QuietVolume = .4f;

    static readonly TestSoundCategory other = new(Prefix: "");

    // The first category with a matching prefix applies.
    static readonly TestSoundCategory[] all =
    [
        new("vo_talk", SoundKind.Voice) { Cooldown = VoiceCooldown, BackgroundVolume = QuietVolume },
        new("vo", SoundKind.Voice) { Cooldown = VoiceCooldown },
        new("mus", SoundKind.Music),
        new("step") { BackgroundVolume = QuietVolume },
        new("prompt") { IsInvitation = true },
        new("fanfare") { MatchesMusicKey = true },
        new("pop") { VariantCount = 3 },
        new("train") { Bus = "Train" },
    ];

    public int VariantCount { get; init; } = 1;

    public string? Bus { get; init; }

    /// <inheritdoc cref="SoundClip.Cooldown"/>
    public float Cooldown { get; init; }

    /// <inheritdoc cref="SoundClip.BackgroundVolume"/>
    public float BackgroundVolume { get; init; } = 1;

    public bool IsInvitation { get; init; }

    public bool MatchesMusicKey { get; init; }

    /// <summary>Returns the category of a sound.</summary>
    public static TestSoundCategory Find(string soundName) =>
        Array.Find(all, category => soundName.StartsWith(category.Prefix)) ?? other;
}
