namespace Mobbi.FamilyCamping.Tests;

/// <summary>Automated playthrough of the camp: plays the guitar, boils water, and lets the father fall asleep.</summary>
sealed class CampPlaythrough() : Playthrough("FamilyCamping/Camp")
{
    const float LeftEdgeX = -3.9f;
    const float PitchLeftX = -3;
    const float PitchHalfDepth = .5f;
    const float HalfParentWidth = .5f;

    CampingFunController controller = null!;

    protected override void Play()
    {
        controller = Require<CampingFunController>();
        Unpack();
        PlayBall();
        if (PickRandom(false, true)) Dunk(PickRandom(controller.children));
        PlayGuitar();
        BoilWater();
        LetDadFallAsleep();
    }

    void PlayGuitar()
    {
        var guitar = Require<CampingFunGuitar>();
        RepeatUntil("a parent plays the guitar", () => guitar.guitarist is not null, () => TapIfFree(guitar));
        Wait(1);
        TakeScreenshot("A song");
        WaitUntil("the song is over", () => guitar.guitarist is null);
    }

    void BoilWater()
    {
        var teapot = Require<CampingFunTeaPot>();
        var whistled = ListenFor("TeaPot");
        RepeatUntil("the teapot whistles", whistled, () => TapIfFree(teapot));
    }

    void LetDadFallAsleep()
    {
        var dad = controller.parents[1];
        RepeatUntil("dad nods off on a seat", () => dad.IsSleeping, () =>
        {
            if (dad.Seat is { IsSitPegForHuman: true }) return;
            if (CanTouch(dad)) Seat(dad, dad.snapPegs.Find(peg => peg.IsSitPegForHuman && peg.IsAvailableAndUnoccupied)!);
            else MoveAnyFigure();
        });
        Wait(1);
        WaitForReward("dad sleeps", () => dad.IsSleeping);
    }

    void Unpack()
    {
        if (controller.isVanEmpty) return;
        Wait(1.2f);
        TakeScreenshot("The van has arrived");
        RepeatUntil("the van is empty", () => controller.isVanEmpty, () =>
        {
            if (!controller.van.IsInteracting) Tap(controller.van);
            // Sometimes waits for an idle prompt between two steps.
            Wait(PickRandom(.3f, .3f, .3f, .3f, .3f, 9));
        });
        TakeScreenshot("All are out");
        Wait(1.2f);
    }

    void PlayBall()
    {
        var caught = Watch(() => controller.children.Exists(child => child.State == CampingFunChild.ChildState.Catching));
        RepeatUntil("a child catches the ball", caught, () =>
        {
            bool hasMovedSomebody = TryMoveSomebodyOutOfTheWay();
            if (!hasMovedSomebody) PassBall();
        });
        Wait(.35f);
        TakeScreenshot("Caught");
    }

    // Moves a figure that is in the way of the children's ball game. Returns whether there was such a figure.
    bool TryMoveSomebodyOutOfTheWay()
    {
        if (controller.children.Find(child => child.Seat is not null && CanTouch(child)) is { } seated)
        {
            ReturnToPitch(seated);
            return true;
        }
        if (controller.parents.Find(parent => IsInTheWay(parent) && CanTouch(parent)) is { } parent)
        {
            Vector3 leftEdge = new(LeftEdgeX, 1, controller.ballGameDepth);
            Drag(parent, leftEdge);
            return true;
        }
        if (controller.children.Find(child => IsBehindAParent(child) && CanTouch(child)) is { } hidden)
        {
            ReturnToPitch(hidden);
            return true;
        }
        return false;
    }

    bool IsInTheWay(CampingFunHuman parent) => IsOnPitch(parent) && parent.Transform.Position.X > PitchLeftX;

    // Returns whether a parent stands between the ball and a child. The ball does not pass through figures.
    bool IsBehindAParent(CampingFunChild child) => controller.parents.Exists(parent =>
        IsOnPitch(parent) && child.Transform.Position.X < parent.Transform.Position.X + HalfParentWidth);

    bool IsOnPitch(CampingFunHuman parent) =>
        parent.Seat is null && MathF.Abs(parent.Transform.Position.Z - controller.ballGameDepth) < PitchHalfDepth;

    void ReturnToPitch(CampingFunChild child) => Drag(child, child.ballGameSpot.Position.Add(y: .8f));

    // Taps the ball or a child, so that the ball is thrown, picked up or kicked.
    void PassBall()
    {
        var ball = controller.beachBall;
        if (ball.GetHolder() is { } holder)
        {
            if (CanTouch(ball)) Tap(ball);
            else if (CanTouch(holder)) Tap(holder);
            Wait(1.2f);
            return;
        }
        if (!ball.IsLoose) return;
        var nearestChild = PrefersChild() ? controller.BallGame.GetNearestChild(ball.Transform.Position) : null;
        if (nearestChild is not null && CanTouch(nearestChild))
        {
            Tap(nearestChild);
            Wait(1);
        }
        else if (CanTouch(ball)) Tap(ball);
    }

    // Randomly decides whether to tap a child (two times out of three) or the ball.
    bool PrefersChild() => PickRandom(true, true, false);

    void Dunk(CampingFunChild child)
    {
        if (!CanTouch(child)) return;
        Seat(child, child.snapPegs.OfType<CampingFurRiverSnapPeg>().First());
        TakeScreenshot("In the river");
        Wait(1);
        if (child.Seat is not null && CanTouch(child)) ReturnToPitch(child);
    }

    void Seat(CampingFunHuman person, BaseSnapPeg peg)
    {
        var finger = Press(person).MoveBy(0, .1f, seconds: .2f);
        for (int frame = 0; frame < 70 && person.Seat != peg; frame++)
        {
            var offset = ((Target)peg.Transform.Position).Pixel - ((Target)person.Transform.Position).Pixel ?? default;
            finger.StepToward(finger.Pixel + offset * .2f);
        }
        Wait(.3f);
        finger.Lift();
    }

    void TapIfFree(Component component)
    {
        if (CanTouch(component)) Tap(component);
        else MoveAnyFigure();
        Wait(.4f);
    }

    // Moves a random figure, which may be the figure that covers the target.
    void MoveAnyFigure()
    {
        var person = PickRandom([.. controller.parents, .. controller.children]);
        if (CanTouch(person)) Drag(person, new Vector3(PickRandom(-2f, -.8f, .4f), 1, controller.ballGameDepth));
    }
}
