namespace Mobbi.FamilyCamping.Tests;

/// <summary>Automated playthrough of the camp: plays the guitar, boils water, and lets the father fall asleep.</summary>
sealed class CampRound() : Round("FamilyCamping/Camp")
{
    protected override void Play()
    {
        var camp = Require<CampingFunController>();
        Unpack(camp);
        PlayBall(camp);
        if (AnyOf(false, true)) Dunk(AnyOf(camp.children));

        var guitar = Require<CampingFunGuitar>();
        var teapot = Require<CampingFunTeaPot>();
        var dad = camp.parents[1];
        Until("a parent plays the guitar", () => guitar.guitarist is not null, () => TapIfFree(guitar, camp));
        Wait(1);
        Show("A song");
        WaitUntil("the song is over", () => guitar.guitarist is null);
        var whistled = ListenFor("TeaPot");
        Until("the teapot whistles", whistled, () => TapIfFree(teapot, camp));

        Until("dad nods off on a seat", () => dad.IsSleeping, () =>
        {
            if (dad.Seat is { IsSitPegForHuman: true }) return;
            if (CanTouch(dad)) Seat(dad, dad.snapPegs.Find(peg => peg.IsSitPegForHuman && peg.IsAvailableAndUnoccupied)!);
            else MoveAnyFigure(camp);
        });
        Wait(1);
        Reward("dad sleeps", () => dad.IsSleeping);
    }

    void Unpack(CampingFunController camp)
    {
        if (camp.isVanEmpty) return;
        Wait(1.2f);
        Show("The van has arrived");
        Until("the van is empty", () => camp.isVanEmpty, () =>
        {
            if (!camp.van.IsInteracting) Tap(camp.van);
            // In some runs, waits for a hint between two steps.
            Wait(AnyOf(.3f, .3f, .3f, .3f, .3f, 9));
        });
        Show("All are out");
        Wait(1.2f);
    }

    void PlayBall(CampingFunController camp)
    {
        var ball = camp.beachBall;
        var caught = Watch(() => camp.children.Exists(child => child.State == CampingFunChild.ChildState.Catching));
        Until("a child catches the ball", caught, () =>
        {
            if (camp.children.Find(child => child.Seat is not null && CanTouch(child)) is { } seated)
                Drag(seated, seated.ballGameSpot.Position.Add(y: .8f));
            else if (camp.parents.Find(parent => IsInTheWay(parent) && CanTouch(parent)) is { } parent)
                Drag(parent, new Vector3(-3.9f, 1, camp.ballGameDepth));
            else if (camp.children.Find(child => IsBehindAParent(child) && CanTouch(child)) is { } hidden)
                Drag(hidden, hidden.ballGameSpot.Position.Add(y: .8f));
            else if (ball.GetHolder() is { } holder)
            {
                if (CanTouch(ball)) Tap(ball);
                else if (CanTouch(holder)) Tap(holder);
                Wait(1.2f);
            }
            else if (ball.IsLoose && AnyOf(true, true, false) && camp.GetNearestChild(ball.Transform.Position) is { } nearest
                && CanTouch(nearest))
            {
                Tap(nearest);
                Wait(1);
            }
            else if (ball.IsLoose && CanTouch(ball)) Tap(ball);
        });
        Wait(.35f);
        Show("Caught");

        bool IsInTheWay(CampingFunHuman parent) => IsOnPitch(parent) && parent.Transform.Position.X > -3;

        // Whether a parent stands between the ball and a child. The parent is then moved to the left edge, because the ball does not pass
        // figures.
        bool IsBehindAParent(CampingFunChild child) =>
            camp.parents.Exists(parent => IsOnPitch(parent) && child.Transform.Position.X < parent.Transform.Position.X + .5f);

        bool IsOnPitch(CampingFunHuman parent) => parent.Seat is null && MathF.Abs(parent.Transform.Position.Z - camp.ballGameDepth) < .5f;
    }

    void Dunk(CampingFunChild child)
    {
        if (!CanTouch(child)) return;
        Seat(child, child.snapPegs.OfType<CampingFurRiverSnapPeg>().First());
        Show("In the river");
        Wait(1);
        if (child.Seat is not null && CanTouch(child)) Drag(child, child.ballGameSpot.Position.Add(y: .8f));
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

    void TapIfFree(Component component, CampingFunController camp)
    {
        if (CanTouch(component)) Tap(component);
        else MoveAnyFigure(camp);
        Wait(.4f);
    }

    // Moves a random figure, which may be the one that covers the target.
    void MoveAnyFigure(CampingFunController camp)
    {
        var person = AnyOf([.. camp.parents, .. camp.children]);
        if (CanTouch(person)) Drag(person, new Vector3(AnyOf(-2f, -.8f, .4f), 1, camp.ballGameDepth));
    }
}
