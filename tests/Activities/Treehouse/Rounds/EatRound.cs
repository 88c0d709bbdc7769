namespace Mobbi.Treehouse.Tests;

/// <summary>Supper, tea, a slide, music, a turn on the bridge, and a squirrel that has nowhere left to go.</summary>
sealed class EatRound() : Round("Treehouse/Eat")
{
    SceneController_EATH camp = null!;

    FoodSupply Larder => camp.larder;

    protected override void Play()
    {
        camp = Require<SceneController_EATH>();
        Supper();
        Tea();
        Hollow();
        Slide();
        Music();
        Bridge();
        Squirrel();
    }

    void Supper()
    {
        var eaten = ListenFor(Audio_Treehouse.VO.character_yum_yum);
        var slide = Larder.slideFoodAttachPoint;
        bool isSliding = AnyOf(false, true);
        Until("somebody has eaten", eaten, () =>
        {
            var winch = Larder.winch;
            var next = Larder.InfiniteFoodAttachPoint.Attached as BaseProp;
            if (camp.figs.Exists(static figure => figure.HeldProps.Exists(static prop => prop is Food_EATH))) Show("Yum");
            else if (winch.IsMoving) Wait(1);
            else if (winch.winchAttachPoint.Attached is Food_EATH food)
            {
                Show("Down it comes");
                if (CanTouch(food)) Tap(food);
                else TapOrClear(winch);
            }
            else if (slide.Attached is Food_EATH slider) TapOrClear(slider);
            else if (winch.IsAtBottom()) TapOrClear(winch);
            else if (!Larder.InfiniteFoodDoor.IsOpen)
            {
                if (!Larder.InfiniteFoodDoor.IsSwinging) Tap(Larder.InfiniteFoodDoor);
                Wait(.6f);
                Show("What is behind the door?");
            }
            else if (next is not null && CanTouch(next))
            {
                if (isSliding) Drag(next, slide);
                else Tap(next);
            }
            Wait(1.2f);
        });
    }

    void Tea()
    {
        Until("the kettle is on the fire", () => camp.campfire.IsPotAttached, () =>
        {
            if (camp.kettle.IsTouchable && camp.kettle.AttachPoint is null) TapOrClear(camp.kettle);
            Wait(1);
        });
        Show("Tea is on");
        var drunk = Watch(() => camp.figs.Exists(static figure => figure.CurrentState is DrinkingState));
        Until("somebody drinks", drunk, () =>
        {
            TapOrClear("Mug");
            Wait(1);
        });
        if (camp.figs.Find(static figure => figure.CurrentState is DrinkingState) is { } drinker && CanTouch(drinker)) Tap(drinker);
        Show("Slurp");
    }

    void Hollow()
    {
        var attachPoint = camp.smallTreeAttachPoint;
        Until("a child is in the hollow tree", () => attachPoint.Attached is not null, () =>
        {
            if (camp.smallTreeDoor.IsOpen) Put(attachPoint);
            else if (!camp.smallTreeDoor.IsSwinging) TapOrClear(camp.smallTreeDoor);
            Wait(.5f);
        });
        if (attachPoint.Attached is Tottle_TH child && CanTouch(child)) Tap(child);
        Wait(.6f);
        Show("Peekaboo");
    }

    void Slide()
    {
        var slid = Watch(() => camp.figs.Exists(static figure => figure.CurrentState is SlideAlongPathState));
        var bounced = Watch(() => camp.figs.Exists(static figure => figure.CurrentState is BounceOnButtState));
        Until("somebody slides", slid, () =>
        {
            if (!camp.slideDoor.IsOpen)
            {
                if (!camp.slideDoor.IsSwinging) Tap(camp.slideDoor);
            }
            else if (camp.slideAttachPoint.Attached is Tottle_TH rider)
            {
                if (CanTouch(rider)) Tap(rider);
            }
            else Put(camp.slideAttachPoint);
            Wait(.5f);
        });
        Wait(.42f);
        Show("Whee");
        Reward("and bounces", bounced);
        Show("Bump");
    }

    void Music()
    {
        Until("the radio plays", () => camp.music.IsRadioMusicOn, () =>
        {
            if (camp.music.guitar.AttachPoint is not null) StopGuitar();
            else TapOrClear(camp.music.radio);
            Wait(1.2f);
        });
        Wait(2);
        Show("All sway");
        TapOrClear(camp.music.radio);
        Until("somebody plays the guitar", () => camp.music.guitar.AttachPoint is not null, () =>
        {
            TapOrClear(camp.music.guitar);
            Wait(1.2f);
        });
        Wait(1);
        Show("A song by hand");
        Until("the guitar is back", () => camp.music.guitar.AttachPoint is null, () =>
        {
            StopGuitar();
            Wait(1);
        });
    }

    void StopGuitar()
    {
        if (camp.figs.Find(figure => figure.GuitarHoldPoint.Attached is not null) is { } player && CanTouch(player)) Tap(player);
        else TapOrClear(camp.music.guitar);
    }

    void Bridge()
    {
        var attachPoint = camp.bridge.bridgeAttachPoint;
        Until("somebody stands on the bridge", () => attachPoint.Attached is not null, () => Put(attachPoint));
        Until("the bridge turns", () => !camp.bridge.IsTouchable, () => TapOrClear(camp.bridge));
        Wait(.9f);
        Show("Over and over");
        WaitUntil("it lies still", () => camp.bridge.IsTouchable);
    }

    void Squirrel()
    {
        var squirrel = camp.hunt.squirrel;
        var spots = camp.hunt.squirrelAttachPoints;
        Show("Where is the squirrel?");
        var cheered = ListenFor(Audio_Treehouse.SFX.mf_kids_cheer);
        Until("it has no place left", cheered, () =>
        {
            if (!squirrel.Object.IsActive)
            {
                // It has gone before; it comes back when somebody leaves.
                var sitter =
                    spots.Select(static attachPoint => attachPoint.Attached).OfType<Tottle_TH>().First(static figure => figure.IsTouchable);
                if (CanTouch(sitter)) Drag(sitter, Target.InPicture(.42f, .2f));
                Wait(1);
                return;
            }
            var free = spots.FindAll(static attachPoint => attachPoint.IsAvailable);
            if (free.Count > 0) Put(free.MinBy(attachPoint =>
                Vector3.Distance(attachPoint.Transform.Position, squirrel.Transform.Position))!);
            Wait(.6f);
        });
        Wait(.8f);
        Show("Hooray");
    }

    // A tap, once whoever stands before it has been carried aside. The squirrel hops away as soon as somebody comes.
    void TapOrClear(Target target)
    {
        if (CanTouch(target)) Tap(target);
        else if (InTheWayOf(target)?.Get<Tottle_TH>() is { IsHoldingProp: false } figure && CanTouch(figure))
            Drag(figure, Target.InPicture(AnyOf(.35f, .5f, .6f), .12f));
        else if (InTheWayOf(target) == camp.hunt.squirrel.Object)
            Put(camp.hunt.squirrelAttachPoints.MinBy(attachPoint =>
                Vector3.Distance(attachPoint.Transform.Position, camp.hunt.squirrel.Transform.Position))!);
        // Somebody may play in the hollow tree.
        else if (InTheWayOf(target) is { } door && door.Get<TappableWindowOrDoor>() is not null) Tap(door);
        Wait(.3f);
    }

    // Whoever is not needed where he is.
    void Put(AttachPoint attachPoint)
    {
        var free = camp.figs.FindAll(figure => (figure.IsIdle || figure.CurrentState is SwayingState)
            && figure is { IsBusy: false, IsHoldingProp: false } && figure.attachPoints.Contains(attachPoint) && CanTouch(figure));
        var spots = camp.hunt.squirrelAttachPoints;
        var next = free.Find(static figure => !figure.IsAttached) ?? free.Find(figure => !spots.Contains(figure.AttachPoint!))
            ?? (spots.Contains(attachPoint) ? null : free.FirstOrDefault());
        // Somebody may be hidden: then whoever stands before him goes there, or the door is opened.
        var covers = camp.figs.Where(figure => !CanTouch(figure)).Select(static figure => InTheWayOf(figure))
            .OfType<SceneObject>().ToList();
        next ??= covers.Select(static cover => cover.Get<Tottle_TH>())
            .FirstOrDefault(figure => figure is not null && free.Contains(figure));
        if (next is not null) Drag(next, attachPoint);
        else if (covers.Find(static cover => cover.Get<TappableWindowOrDoor>() is not null) is { } door) Tap(door);
        Wait(.5f);
    }
}
