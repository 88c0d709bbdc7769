namespace Toybox.FoodFun.Tests;

sealed class ParkRound() : Round("FoodFun/Park")
{
    PizzaParkController park = null!;

    protected override void Play()
    {
        park = Require<PizzaParkController>();
        ServeAndEat();
        FeedThePug();
        ClimbAndSlide();
        Swing();
        RouseTheAnimals();
    }

    void ServeAndEat()
    {
        var burped = ListenFor("burp");
        // Some lay the table first, and some give it to whoever is near.
        bool laysTable = AnyOf(true, false);
        bool isGenerous = !laysTable && AnyOf(true, false);
        MakePizza();
        Tap(park.pizzaGuy);
        Wait(1.5f);
        Show("The chef tosses it");
        Until("a customer has eaten a pizza", burped, () =>
        {
            if (FindReachable(customer => customer.HeldPizza is not null && !customer.Motions.IsUnderWay) is { } holder) Eat(holder);
            else if (park.PizzaOnTable is { } served && FindReachable(park.table.IsHumanOccupying) is { } guest)
                Eat(laysTable && CanTouch(served) ? served : guest);
            else if (park.customers.Exists(customer => CanSee(customer) && (customer.HeldPizza is not null || customer.IsJumping))) return;
            else if (park.customers.Exists(customer => customer.Motions.IsUnderWay
                && customer.Transform is { Position.Z: < 1, Forward.X: < -.5f }))
                return;
            else if (park.PizzaOnTable is not null) Bring(park.table.GetAvailableOccupyPeg(random: false));
            else if (park.PizzaOnCounter is null) MakePizza();
            else if (laysTable && CanTouch(park.PizzaOnCounter)) Drag(park.PizzaOnCounter, onto: park.table.ItemRef);
            else if (isGenerous && CanTouch(park.PizzaOnCounter) && FindReachable(customer => customer.HasEmptyHands) is { } anybody)
            {
                Drag(park.PizzaOnCounter, onto: anybody);
                Wait(.5f);
            }
            else if (FindReachable(park.StandsAtStall) is not { } buyer) Bring(park.stall.GetAvailableOccupyPeg(random: false));
            else
            {
                // A tap on his pizza reaches him as well.
                Tap(CanTouch(park.PizzaOnCounter) ? AnyOf<Component>(buyer, park.PizzaOnCounter) : buyer);
                Wait(1.5f);
            }
        });
        Reward("the pizza is eaten", burped);
    }

    /// <param name="tapped">Somebody who has a pizza, or the pizza.</param>
    void Eat(Component tapped)
    {
        Tap(tapped);
        Wait(1);
        Show("Munch");
        Wait(1.7f);
    }

    void FeedThePug()
    {
        var munched = ListenFor("pug_munch");
        Until("the pug has a pizza", munched, () =>
        {
            if (park.pug.IsEating) return;
            MakePizza();
            if (park.PizzaOnCounter is not { } pizza || !CanTouch(pizza)) return;
            Drag(pizza, onto: Target.InPicture(.6f, .02f).Named("the grass"), holdFor: .8f);
            Wait(1);
        });
        Wait(.9f);
        Reward("the pug eats what falls", munched);
    }

    void ClimbAndSlide()
    {
        var bounced = ListenFor("Collide");
        Until("somebody has slid down", bounced, () =>
        {
            if (park.slide.occupyPegs.Select(step => step.AttachedItemAsHuman).LastOrDefault(human => human is not null) is not { } highest)
                Bring(park.slide.occupyPegs[0]);
            else if (CanTouch(highest))
            {
                Tap(highest);
                Wait(.3f);
                if (highest.IsSitting()) Show("Down the slide");
                Wait(.9f);
            }
        });
        Reward("a bounce at the end", bounced);
    }

    void Swing()
    {
        var swung = ListenFor("Swing_Up_Down");
        // By its bar, so that the rider stays on.
        Until("the swing is pulled", swung, () => Press(Target.Beside(park.swing.seat, 0)).MoveBy(.12f, 0).Lift());
        Reward("it swings", () => park.swing.SeatAngle > 5);
    }

    void RouseTheAnimals()
    {
        var squirrel = Require<Squirrel>();
        var bird = Require<Bird>();
        var branch = park.tree.FloorPeg;
        Until("somebody sits on the bird's branch", () => branch.AttachedItem is not null, () =>
        {
            if (branch.IsAvailable) Bring(branch);
            else if (CanTouch(bird))
            {
                Tap(bird);
                Wait(1.1f);
            }
        });
        Show("Room on the branch");
        if (!CanTouch(squirrel)) return;
        Tap(squirrel);
        Wait(1.5f);
        Reward("the squirrel has had its run", () => !squirrel.OnTheMove);
    }

    void MakePizza() =>
        Until("a pizza steams on the counter", () => park.PizzaOnCounter is { } pizza && park.stall.IsPizzaPresent(pizza), () =>
    {
        if (park.pizzaGuy is { IsTossing: true } or { IsLifting: true }) return;
        if (park.pizzaGuy.HeldPizza is { } stuck) Flick(stuck, .3f, .4f);
        else Tap(park.pizzaGuy);
    });

    /// <summary>Carries somebody to a peg, by the feet.</summary>
    void Bring(BaseSnapPeg? peg)
    {
        if (peg is null || FindReachable(one => !one.Motions.IsUnderWay && one.HasEmptyHands) is not { } customer) return;
        var finger = Press(customer).MoveBy(0, .05f, .1f);
        for (int frame = 0; frame < 90 && customer.Seat != peg; frame++)
            finger.StepToward(finger.Pixel + (Pixel(peg) - Pixel(customer)) * .3f
                + (customer.Seat is null ? default : Vector2.Normalize(Pixel(peg) - Pixel(customer)) * 6));
        Wait(.3f);
        finger.Lift();
        Wait(.5f);

        static Vector2 Pixel(Component component) => Target.Beside(component, 0).Pixel!.Value;
    }

    PizzaCustomer? FindReachable(Func<PizzaCustomer, bool> suits) =>
        park.customers.Find(customer => suits(customer) && !customer.IsJumping && CanSee(customer) && CanTouch(customer));
}
