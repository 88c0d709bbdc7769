namespace Mobbi.HomeSweetHome;

/// <summary>Vegetable garden controller. Picks the gardeners for each visit, and makes seeds grow when the player waters them.</summary>
public sealed class ZIRO_SceneController : AbstractSceneController<ZIRO_SceneController>
{
    /// <summary>Horizontal distance from the watering can's spout to where the water hits the ground, in units.</summary>
    const float WaterOffset = .4f;

    /// <summary>Maximum horizontal distance between a seed and the water for the seed to be watered, in units.</summary>
    const float SplashRadius = 1.3f;

    public BrickBuilding building = null!;
    public BrickMenu menu = null!;
    public WateringCan wateringCan = null!;

    /// <summary>Kids who can appear in the garden. One of them is picked at random for each visit.</summary>
    public List<Tottle_HH> kids = [];

    /// <summary>Adults who can appear in the garden. One of them is picked at random for each visit.</summary>
    public List<Tottle_HH> adults = [];

    NumberReader numberVOs = null!;

    /// <summary>Plays the recording of a spoken number. Interrupts the previous number if it is still playing.</summary>
    public void PlayNumberVO(int number) => numberVOs.PlayNumberVO(number);

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        building.InvitationToPlayComplete = true;
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        building.ForcePointerUpForAll();
    }

    public override void HandleTimeOut()
    {
        if (GameRandom.Happens(.5f)) menu.WobbleButtons();
        else wateringCan.AttractAttention();
    }

    protected override void Prepare()
    {
        ChooseGardener(kids);
        ChooseGardener(adults);
    }

    /// <summary>Shows one random figure of an age group and hides the others.</summary>
    void ChooseGardener(List<Tottle_HH> ageGroup)
    {
        var gardener = GameRandom.Pick(ageGroup);
        foreach (var tottle in ageGroup)
        {
            if (tottle != gardener) ResetFigure(tottle, isPresent: false);
            else if (!tottle.Object.IsActive) ResetFigure(tottle, isPresent: true);
        }
    }

    protected override void OnStarted()
    {
        numberVOs = new(this.Add<SoundSource>());
        wateringCan.OnWaterHit += _ => WaterSeeds();
        building.resetButton!.Clicked += HasClickedHooverButton;
        base.OnStarted();
    }

    /// <summary>Waters all seeds near the spot where the water hits the ground, so that they grow.</summary>
    void WaterSeeds()
    {
        float waterX = wateringCan.startStream.Position.X - WaterOffset;
        foreach (var brick in building.AnchoredKiroBricks.ToArray())
        {
            bool isHit = MathF.Abs(brick.Transform.Position.X - waterX) < SplashRadius;
            if (isHit) brick.Get<ZIRO_SeedBrick>()?.SinkToTheGround();
        }
    }

    /// <summary>Detaches a figure from the bricks, returns it to its initial position, and shows or hides it.</summary>
    void ResetFigure(Tottle_HH tottle, bool isPresent)
    {
        var tottleBrick = tottle.Require<TottleBrick>();
        tottle.ResetToIdle();
        building.ReleaseBrick(tottleBrick);
        if (tottleBrick.initialPosition is { } initialPosition) tottle.Transform.Position = initialPosition.Position;
        tottle.Object.IsActive = isPresent;
    }

    void HasClickedHooverButton()
    {
        ResetTimeout();
        Sound.PlayIfIdle(SFX.hh_hoover_oneshot);
        building.ClickedOnHoover();
    }
}
