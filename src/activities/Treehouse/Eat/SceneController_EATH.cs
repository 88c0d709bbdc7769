namespace Mobbi.Treehouse;

/// <summary>
/// Campfire sub-scene controller. The player can feed the figures, give them drinks, play music, put them on the slide and the spinning
/// bridge, and chase a squirrel.
/// </summary>
public sealed class SceneController_EATH : AbstractSceneController<SceneController_EATH>
{
    const float SlideDelay = .3f;

    public List<Tottle_TH> figs = [];
    public Larder larder = null!;
    public CampMusic music = null!;
    public SquirrelHunt hunt = null!;

    /// <summary>Prefab for the mugs that the figures drink from.</summary>
    public BaseProp MugTemplate = null!;

    public Transform MugPlacePoint = null!;
    public BaseProp kettle = null!;
    public BaseProp wheelBarrowTouch = null!;
    public CampFireSystem campfire = null!;
    public SlideSystem_TH slide = null!;

    /// <summary>Attach point for a figure behind the door at the top of the slide.</summary>
    public AttachPoint slideAttachPoint = null!;

    /// <summary>Attach point for a figure behind the door of the hollow tree.</summary>
    public AttachPoint smallTreeAttachPoint = null!;

    /// <summary>Attach point on the slide. A figure dropped here slides down.</summary>
    public AttachPoint slideTopPoint = null!;

    public PassageDoor slideDoor = null!;
    public PassageDoor smallTreeDoor = null!;
    public SpinningBridge bridge = null!;

    readonly MugSupply mugs;

    public SceneController_EATH() => mugs = new(this);

    protected override void OnStarted()
    {
        kettle.OnTap += _ => HandleKettleTap();
        wheelBarrowTouch.IsDraggable = false;
        wheelBarrowTouch.OnTap += _ => WiggleWheelBarrow();
        LetFiguresThrough(slideDoor, slideAttachPoint, figs);
        LetFiguresThrough(smallTreeDoor, smallTreeAttachPoint, figs.Where(static figure => figure.TottleType == Tottle_TH.FigType.Child));
        foreach (var figure in figs)
        {
            figure.OnTap += _ => HandleFigTap(figure);
            figure.AddAttachPoint(slideTopPoint);
        }
        slideTopPoint.OnItemAttached += (item, _) => SlideWhenReleased((Tottle_TH)item);
        base.OnStarted();
    }

    void HandleKettleTap()
    {
        if (kettle.AttachPoint == campfire.PotCookPoint) campfire.LetOffSteam();
        else kettle.FlyTo(campfire.PotCookPoint);
    }

    void WiggleWheelBarrow()
    {
        wheelBarrowTouch.IsTouchable = false;
        Sound.PlayIfIdle(SFX.th_wheelbarrow_wiggle, wheelBarrowTouch.Transform);
        wheelBarrowTouch.Transform.PunchRotation(new(0, 0, 30), seconds: 2, vibrato: 3, elasticity: .3f)
            .WhenDone(() => wheelBarrowTouch.IsTouchable = true);
    }

    /// <summary>Makes the attach point behind a door available to figures while the door is open.</summary>
    static void LetFiguresThrough(PassageDoor door, AttachPoint point, IEnumerable<Tottle_TH> figures)
    {
        door.OnFullyOpen += () =>
        {
            foreach (var figure in figures) figure.AddAttachPoint(point);
        };
        door.OnClose += () =>
        {
            foreach (var figure in figures) figure.RemoveAttachPoint(point);
        };
    }

    void HandleFigTap(Tottle_TH figure)
    {
        if (figure.IsHoldingProp) return;
        if (figure.AttachPoint == slideAttachPoint)
        {
            figure.IsTapHandled = true;
            After(SlideDelay, () => SlideIfStillAt(slideAttachPoint, figure));
        }
        else if (figure.AttachPoint == smallTreeAttachPoint)
        {
            figure.IsTapHandled = true;
            figure.WaveAtCamera();
        }
    }

    // A dragged figure is already attached while it passes the slide, so the ride has to wait until the player releases it.
    void SlideWhenReleased(Tottle_TH figure) => figure.WhenIdle(() => SlideIfStillAt(slideTopPoint, figure));

    void SlideIfStillAt(AttachPoint point, Tottle_TH figure)
    {
        if (figure.AttachPoint == point && !figure.IsBusy) figure.GoDownSlide(slide);
    }

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        hunt.HandleTransitionInComplete();
        foreach (var figure in figs)
            if (figure.WaveAtCamera()) Sound.PlayIfIdle(VO.character_wave, figure.Transform);
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        larder.StopMovements();
        music.StopMusic();
        campfire.Leave();
        slideDoor.CloseDoor(isSilent: true);
        smallTreeDoor.CloseDoor(isSilent: true);
        Sound.Stop(SFX.mf_fireworks_mixed);
        Sound.Stop(SFX.mf_kids_cheer);
    }

    /// <summary>Prompts the player with an object that is not in use. Called when the player has been idle.</summary>
    public override void HandleTimeOut()
    {
        if (larder.OfferedFood is { } food)
        {
            larder.PromptFood(food);
            Sound.PlayIfIdle(SFX.default_prompt, food.Transform);
            return;
        }
        var unusedProp = FindUnusedProp();
        unusedProp.Wobble();
        Sound.PlayIfIdle(SFX.default_prompt, unusedProp.Transform);
    }

    BaseProp FindUnusedProp()
    {
        if (kettle.AttachPoint is null) return kettle;
        if (mugs.UnusedMug is { } mug) return mug;
        bool canPlayGuitar = !music.IsGuitarInUse && GetAvailableFig() is not null;
        return canPlayGuitar ? music.guitar : music.radio;
    }

    /// <summary>Returns a random idle figure with empty hands, or null. If the figure was swaying to music, it stops.</summary>
    public Tottle_TH? GetAvailableFig()
    {
        var availableFigures = figs.FindAll(IsAvailable);
        if (availableFigures.Count == 0) return null;
        var figure = GameRandom.Pick(availableFigures);
        if (!figure.IsIdle) figure.TrySetState(new IdleState());
        return figure;
    }

    static bool IsAvailable(Tottle_TH figure)
    {
        if (!figure.IsIdle && figure.CurrentState is not SwayingState) return false;
        if (figure is not { IsBusy: false, IsHoldingProp: false, IsDragging: false }) return false;
        // Also checks whether a prop is on its way into a hand.
        return figure is { FoodHoldPoint.IsAvailable: true, MugHoldPoint.IsAvailable: true, GuitarHoldPoint.IsAvailable: true };
    }

    protected override void Prepare()
    {
        larder.Prepare();
        mugs.Prepare();
        campfire.LightFire();
    }
}
