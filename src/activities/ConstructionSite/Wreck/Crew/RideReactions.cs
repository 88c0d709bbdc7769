namespace Mobbi.ConstructionSite;

/// <summary>
/// Reactions of a builder riding on the crane or the wrecking ball. He screams during a fast ride, and vomits after a long scream.
/// </summary>
sealed class RideReactions(KeepOnWrecker builder)
{
    /// <summary>Total screaming time after which the builder vomits, in seconds.</summary>
    const float SecondsUntilSick = 3;

    float screamSeconds;

    /// <summary>Starts or stops the scream, and makes the builder vomit after a long scream. Called once per frame.</summary>
    public void Update()
    {
        bool isScreaming = builder.animator.IsInState("ani_cs_SittingScreaming");
        UpdateSound(isScreaming);
        UpdateSickness(isScreaming);
    }

    void UpdateSound(bool isScreaming)
    {
        var sound = builder.screamSource;
        if (isScreaming && !sound.IsPlaying) sound.Play();
        if (!isScreaming && sound.IsPlaying) sound.Stop();
    }

    /// <summary>Makes the builder vomit once he has screamed for long enough. The time resets when he leaves the seat.</summary>
    void UpdateSickness(bool isScreaming)
    {
        if (isScreaming) screamSeconds += Time.Delta;
        else if (builder.SnapPeg is null) screamSeconds = 0;
        else if (screamSeconds > SecondsUntilSick)
        {
            screamSeconds = 0;
            builder.animator.SetTrigger("Sick");
        }
    }
}
