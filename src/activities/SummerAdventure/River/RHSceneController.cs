namespace Mobbi.SummerAdventure;

/// <summary>Brings another child and other animals to the river each time, and celebrates the home that is built for them.</summary>
sealed class RHSceneController : AbstractSceneController<RHSceneController>
{
    static int? habitatIndex;

    public List<RHHabitatPack> habitats = [];
    public RHRiver river = null!;
    public BrickBuilding building = null!;

    /// <summary>Has the vacuum on it.</summary>
    public UiRoot uiCanvas = null!;

    /// <summary>The sign with the picture of a home.</summary>
    public SpriteRenderer inspirationalImageSign = null!;

    public CelebrationConfetti confettiCelebration = null!;

    /// <summary>They take photos of the child and of the first animal.⧉2</summary>
    public FollowCamera camera3Target = null!;
    public FollowCamera camera4Target = null!;

    bool hasCelebrated;

    static RHSceneController() => World.Ended += static () => habitatIndex = null;

    /// <summary>None before the child has first set out for the river.</summary>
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

    /// <summary>Once for each building that the vacuum has not taken yet.</summary>
    public void Celebrate()
    {
        if (hasCelebrated) return;
        hasCelebrated = true;
        PlayAudio(AudioId.KidsCheer);
        PlayAudio(AudioId.Fireworks);
        confettiCelebration.RevealConfetti();
    }

    /// <summary>The animals go home, and so does the child if it stands on something.</summary>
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
        habitatIndex = ((habitatIndex ?? Chance.Range(0, habitats.Count)) + 1) % habitats.Count;
        var habitat = CurrentHabitat = habitats[habitatIndex.Value];
        inspirationalImageSign.Texture = habitat.inspirationalImage;
        // The child comes first: places on the bricks are as large as it needs them.
        habitat.kid.Object.IsActive = true;
        foreach (var animal in habitat.animals) animal.Object.IsActive = true;
        camera3Target.target = habitat.kid.Transform;
        camera4Target.target = habitat.animals[0].Transform;
    }
}
