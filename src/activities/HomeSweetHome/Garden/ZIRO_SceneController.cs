namespace Mobbi.HomeSweetHome;

/// <summary>The garden: who is there today, what the water meets, and who marvels at the vacuum.</summary>
public sealed class ZIRO_SceneController : AbstractSceneController<ZIRO_SceneController>
{
    /// <summary>How far to the left of the spout the water comes down, and how wide it splashes.⧉2</summary>
    const float Fall = .4f;
    const float Splash = 1.3f;

    public BrickBuilding building = null!;
    public BrickMenu menu = null!;
    public WateringCan wateringCan = null!;

    /// <summary>One of each comes along.⧉2</summary>
    public List<Tottle_HH> kids = [];
    public List<Tottle_HH> adults = [];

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
        if (Chance.Happens(.5f)) menu.Wobble();
        else wateringCan.Signal();
    }

    protected override void Prepare()
    {
        foreach (var family in new[] { kids, adults })
        {
            var today = Chance.Pick(family);
            foreach (var tottle in family)
                if (tottle != today || !tottle.Object.IsActive) SendHome(tottle, isThere: tottle == today);
        }
    }

    protected override void OnStarted()
    {
        wateringCan.OnWaterHit += _ => WaterSeeds();
        building.resetButton!.Clicked += HasClickedHooverButton;
        base.OnStarted();
    }

    /// <summary>What splashes beside a seed is for the seed too.</summary>
    void WaterSeeds()
    {
        float x = wateringCan.startStream.Position.X - Fall;
        foreach (var brick in building.AnchoredKiroBricks.ToArray())
            if (MathF.Abs(brick.Transform.Position.X - x) < Splash) brick.Get<ZIRO_SeedBrick>()?.SinkToTheGround();
    }

    /// <summary>Who is away today leaves no place taken, and comes back to where he lives.</summary>
    void SendHome(Tottle_HH tottle, bool isThere)
    {
        var guest = tottle.Require<BrickGuest>();
        tottle.Rest();
        building.ReleaseBrick(guest);
        if (guest.initialPosition is { } home) tottle.Transform.Position = home.Position;
        tottle.Object.IsActive = isThere;
    }

    void HasClickedHooverButton()
    {
        ResetTimeout();
        Sound.PlayIfIdle(SFX.hh_hoover_oneshot);
        building.ClickedOnHoover();
    }
}
