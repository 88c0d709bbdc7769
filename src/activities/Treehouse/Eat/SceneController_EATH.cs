namespace Mobbi.Treehouse;

/// <summary>
/// An evening under the oak: food comes down to whoever has a hand free, there is tea on the fire, music, a slide, a bridge that turns
/// over, and a squirrel to chase.
/// </summary>
public sealed class SceneController_EATH : AbstractSceneController<SceneController_EATH>
{
    const float SlideDelay = .3f;

    public List<Tottle_TH> figs = [];
    public FoodSupply larder = null!;
    public CampMusic music = null!;
    public SquirrelHunt hunt = null!;

    /// <summary>Is copied for each new drink.</summary>
    public BaseProp MugTemplate = null!;

    public Transform MugPlacePoint = null!;
    public BaseProp kettle = null!;
    public BaseProp wheelBarrowTouch = null!;
    public CampFireSystem campfire = null!;
    public SlideSystem_TH slide = null!;

    /// <summary>Behind the doors of the slide and of the small tree.⧉2</summary>
    public AttachPoint slideAttachPoint = null!;
    public AttachPoint smallTreeAttachPoint = null!;

    /// <summary>Whoever is put here slides.</summary>
    public AttachPoint chuteAttachPoint = null!;

    public PassageDoor slideDoor = null!;
    public PassageDoor smallTreeDoor = null!;
    public SpinningBridge bridge = null!;

    BaseProp? mug;

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        hunt.confetti.HandleOnTransitionComplete();
        foreach (var figure in figs)
            if (figure.WaveAt(null)) Sound.PlayIfIdle(VO.character_wave, figure.Transform);
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        larder.Leave();
        music.Leave();
        campfire.Leave();
        slideDoor.CloseDoor(isSilent: true);
        smallTreeDoor.CloseDoor(isSilent: true);
        Sound.Stop(SFX.mf_fireworks_mixed);
        Sound.Stop(SFX.mf_kids_cheer);
    }

    /// <summary>The first thing that nobody has in use asks to be tapped.</summary>
    public override void HandleTimeOut()
    {
        var food = larder.InfiniteFoodDoor.IsOpen ? larder.InfiniteFoodAttachPoint.Attached as BaseProp : null;
        var prop = food ?? (kettle.AttachPoint is null ? kettle : mug is { AttachPoint: null } ? mug
            : music.guitar.AttachPoint is null && GetAvailableFig() is not null ? music.guitar : music.radio);
        if (prop == food) larder.AskFor(food);
        else prop.Wobble();
        Sound.PlayIfIdle(SFX.default_prompt, prop.Transform);
    }

    /// <summary>Somebody with time and empty hands, by chance. Whoever sways stops for it.</summary>
    public Tottle_TH? GetAvailableFig()
    {
        var free = figs.FindAll(static figure => (figure.IsIdle || figure.CurrentState is SwayingState)
            && figure is { IsBusy: false, IsHoldingProp: false, IsDragging: false }
            // Something may be on its way into a hand.
            && figure is { FoodHoldPoint.IsAvailable: true, MugHoldPoint.IsAvailable: true, GuitarHoldPoint.IsAvailable: true });
        if (free.Count == 0) return null;
        var figure = Chance.Pick(free);
        if (!figure.IsIdle) figure.TrySetState(new IdleState());
        return figure;
    }

    protected override void Prepare()
    {
        larder.Prepare();
        if (!mug.IsAlive()) PourMug();
        campfire.LightFire();
    }

    protected override void OnStarted()
    {
        kettle.OnTap += _ =>
        {
            if (kettle.AttachPoint == campfire.PotCookPoint) campfire.LetOffSteam();
            else kettle.FlyTo(campfire.PotCookPoint);
        };
        wheelBarrowTouch.IsDraggable = false;
        wheelBarrowTouch.OnTap += _ => WiggleWheelBarrow();
        slideDoor.OnFullyOpen += () => Open(slideAttachPoint, figs);
        slideDoor.OnClose += () => Shut(slideAttachPoint);
        smallTreeDoor.OnFullyOpen += () =>
            Open(smallTreeAttachPoint, figs.Where(static figure => figure.TottleType == Tottle_TH.FigType.Child));
        smallTreeDoor.OnClose += () => Shut(smallTreeAttachPoint);
        foreach (var figure in figs)
        {
            figure.OnTap += _ => HandleFigTap(figure);
            figure.AddAttachPoint(chuteAttachPoint);
        }
        chuteAttachPoint.OnItemAttached += (item, _) => ((Tottle_TH)item).GoDownSlide(slide);
        base.OnStarted();
    }

    static void Open(AttachPoint point, IEnumerable<Tottle_TH> figures)
    {
        foreach (var figure in figures) figure.AddAttachPoint(point);
    }

    void Shut(AttachPoint point)
    {
        foreach (var figure in figs) figure.RemoveAttachPoint(point);
    }

    void HandleFigTap(Tottle_TH figure)
    {
        if (figure.IsHoldingProp) return;
        if (figure.AttachPoint == slideAttachPoint)
        {
            figure.IsTapHandled = true;
            After(SlideDelay, () =>
            {
                if (figure.AttachPoint == slideAttachPoint && !figure.IsBusy) figure.GoDownSlide(slide);
            });
        }
        else if (figure.AttachPoint == smallTreeAttachPoint)
        {
            figure.IsTapHandled = true;
            figure.WaveAt(null);
        }
    }

    void PourMug()
    {
        var next = mug = MugTemplate.Object.Copy(at: MugPlacePoint.Position, rotation: MugPlacePoint.Rotation, isActive: true)
            .Require<BaseProp>();
        next.AddAttachPoints(figs.Select(static figure => figure.MugHoldPoint));
        next.OnTap += _ =>
        {
            if (next.AttachPoint is not null) return;
            if (GetAvailableFig() is { } figure) next.FlyTo(figure.MugHoldPoint);
            else next.Wobble();
        };
        // Whoever has emptied it wants another one.
        next.OnDetached += (_, _) =>
        {
            if (next.Get<Drink>() is { IsConsumed: true }) PourMug();
        };
    }

    void WiggleWheelBarrow()
    {
        wheelBarrowTouch.IsTouchable = false;
        Sound.PlayIfIdle(SFX.th_wheelbarrow_wiggle, wheelBarrowTouch.Transform);
        wheelBarrowTouch.Transform.PunchRotation(new(0, 0, 30), 2, vibrato: 3, elasticity: .3f)
            .WhenDone(() => wheelBarrowTouch.IsTouchable = true);
    }
}
