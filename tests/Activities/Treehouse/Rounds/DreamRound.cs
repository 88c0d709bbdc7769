namespace Mobbi.Treehouse.Tests;

/// <summary>Falls into a dream, climbs its tree to the golden door, and flies home with the umbrella.</summary>
sealed class DreamRound() : Round("Treehouse/Dream")
{
    DRTRSceneController night = null!;

    DRTR_Fig Dreamer => night.kids.Find(static kid => kid.Object.IsActive)!;

    protected override void Play()
    {
        night = Require<DRTRSceneController>();
        // Somebody may have tapped the umbrella just before.
        var flown = ListenFor(Audio_Treehouse.SFX.th_umbrella_flyup);
        Until("somebody dreams", () => night.playTreehouse, () =>
        {
            if (!night.playBedroom)
            {
                Wait(1);
                return;
            }
            Wait(1.6f);
            Show("All asleep, and a thought");
            Tap(AnyOf<Component>(night.dreamCloud, night.kids[0], night.kids[1], night.kids[2]));
            Wait(1);
        });
        WaitUntil("the curtain is open", () => !night.dreamTransition.Object.IsActive);
        Show("At the foot of the tree");
        bool hasComeDown = false;
        int lifts = AnyOf(0, 1, 2);
        Until("he is at the top", () => flown() || night.climb.Floor == night.Tree.Top && !Dreamer.IsBusy, () =>
        {
            var floor = night.climb.Floor!;
            if (!Dreamer.IsTouchable || Dreamer.IsBusy) Wait(.5f);
            else if (!hasComeDown && LadderBelow(floor) is { } ladder && CanTouch(ladder))
            {
                hasComeDown = true;
                Until("he is below again", () => night.climb.Floor != floor, () =>
                {
                    if (CanTouch(ladder)) Tap(ladder);
                    Wait(1.2f);
                });
                Show("And down");
            }
            // He may be put into a box, also into one that leads nowhere.
            else if (lifts > 0 && floor.portals.Count > 0)
            {
                lifts--;
                var box = AnyOf(floor.portals);
                Drag(Dreamer, onto: Target.Point(() => box.portalPoint.Transform.Position.Add(y: .7f), "the box"));
                Show("Into the box");
            }
            else if (AnyOf(true, true, false) || !TapThing(floor)) Tap(Dreamer);
            Wait(1.1f);
            Show("Up and up");
        });
        if (!flown()) Peep();
        Until("the umbrella is out", () => flown() || night.Tree.IsUmbrellaOut, () =>
        {
            Tap(night.Tree.umbrellaDoor);
            Wait(.8f);
        });
        Show("What is behind the golden door?");
        // Whoever lets it come all the way out sees it sparkle.
        if (!flown()) Wait(AnyOf(0, 5.5f));
        Until("he has it in his hand", flown, () =>
        {
            if (CanTouch(night.Tree.umbrella)) Tap(night.Tree.umbrella);
            Wait(.5f);
        });
        Wait(.8f);
        Show("Home by umbrella");
        Reward("all are in bed again", () => night.playBedroom, atMost: 30);
    }

    // One by which he has come up.
    Ladder? LadderBelow(TreeBlock floor) => All<Ladder>().Find(ladder => ladder.top.nextPoint?.Floor == floor);

    // The box, the ladder or the basket that leads on.
    bool TapThing(TreeBlock floor)
    {
        Component? component = floor.ladders.FirstOrDefault() ?? floor.winches.FirstOrDefault()
            ?? (Component?)floor.portals.Find(static portal => portal.destinations.Count > 0)?.window;
        if (component is null || !CanTouch(component)) return false;
        Tap(component);
        return true;
    }

    void Peep()
    {
        if (night.Tree.Top.purpleWindow is not { } window || !CanTouch(window)) return;
        Tap(window);
        Wait(1);
        Show("Somebody lives here");
        Wait(2.5f);
    }
}
