namespace Mobbi.SummerAdventure;

/// <summary>
/// River sub-scene controller. A kid and its animals wait for a home, which the player builds from floating bricks. Each visit to the play
/// set brings a different kid and other animals.
/// </summary>
sealed class RHSceneController : AbstractSceneController<RHSceneController>
{
    // Index of the last habitat in <see cref="Habitats"/>, or null. It is kept after the player has left the play set, so that the next
    // habitat is a different one.
    static int? habitatIndex;

    public List<RHHabitatPack> habitats = [];
    public RHRiver river = null!;
    public BrickBuilding building = null!;

    /// <summary>Canvas with the vacuum button that removes the building.</summary>
    public UiRoot uiCanvas = null!;

    /// <summary>Picture of the finished home, on a sign.</summary>
    public SpriteRenderer inspirationalImageSign = null!;

    public CelebrationConfetti confettiCelebration = null!;

    /// <summary>Photo camera that follows the kid.</summary>
    public FollowCamera camera3Target = null!;

    /// <summary>Photo camera that follows the kid's first animal.</summary>
    public FollowCamera camera4Target = null!;

    bool hasCelebrated;

    static RHSceneController() => World.Ended += static () => habitatIndex = null;

    /// <summary>Current habitat with its kid, animals and bricks, or null before the player's first visit to the river.</summary>
    public RHHabitatPack? CurrentHabitat { get; private set; }

    static class AudioId
    {
        public const string KidsCheer = "kids_cheer";
        public const string Fireworks = "fireworks_short_01";
    }

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        river.SetupRiver(CurrentHabitat!);
        uiCanvas.Object.IsActive = true;
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        uiCanvas.Object.IsActive = false;
    }

    public override void HandleTimeOut() => river.HandleTimeout();

    /// <summary>Celebrates a finished home. Has no effect if this building has already been celebrated.</summary>
    public void Celebrate()
    {
        if (hasCelebrated) return;
        hasCelebrated = true;
        PlayAudio(AudioId.KidsCheer);
        PlayAudio(AudioId.Fireworks);
        confettiCelebration.RevealConfetti();
    }

    /// <summary>
    /// Makes the animals, and the kid if it sits there too, jump off the building and walk home when the player presses the vacuum button.
    /// </summary>
    public void HasClickedHooverButton()
    {
        hasCelebrated = false;
        ResetTimeout();
        foreach (var animal in CurrentHabitat!.animals) animal.HandleBeenHovered();
        if (CurrentHabitat.kid.IsAttached) CurrentHabitat.kid.HandleBeenHovered();
    }

    protected override void Prepare()
    {
        river.CleanRiver();
        river.StartRiver();
        if (CurrentHabitat is null) SetHabitat();
    }

    protected override void OnStarted()
    {
        uiCanvas.Object.IsActive = false;
        base.OnStarted();
    }

    void SetHabitat()
    {
        int previousIndex = habitatIndex ?? GameRandom.Range(0, habitats.Count);
        habitatIndex = (previousIndex + 1) % habitats.Count;
        var habitat = habitats[habitatIndex.Value];
        CurrentHabitat = habitat;
        inspirationalImageSign.Texture = habitat.inspirationalImage;
        // The child is activated first, because it determines the size of the places on the bricks.
        habitat.kid.Object.IsActive = true;
        foreach (var animal in habitat.animals) animal.Object.IsActive = true;
        camera3Target.target = habitat.kid.Transform;
        camera4Target.target = habitat.animals[0].Transform;
    }
}
