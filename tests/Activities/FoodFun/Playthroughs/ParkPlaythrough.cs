namespace Mobbi.FoodFun.Tests;

/// <summary>Automated playthrough of the pizza park: serves a pizza, feeds the pug, and uses the slide and the swing.</summary>
sealed class ParkPlaythrough() : Playthrough("FoodFun/Park")
{
    PizzaParkController park = null!;

    /// <summary>Ways to serve a pizza from the counter.</summary>
    enum WayToServe { OnTable, ToAnybody, AtStall }

    protected override void Play()
    {
        park = Require<PizzaParkController>();
        ServeAndEat();
        FeedThePug();
        ClimbAndSlide();
        Swing();
        SitOnBranch();
        ChaseSquirrel();
    }

    void ServeAndEat()
    {
        var burped = ListenFor("burp");
        var way = ChooseWayToServe();
        MakePizza();
        Tap(park.pizzaGuy);
        Wait(1.5f);
        TakeScreenshot("The chef tosses it");
        RepeatUntil("a customer has eaten a pizza", burped, () => TakeNextStep(way));
        WaitForReward("the pizza is eaten", burped);
    }

    WayToServe ChooseWayToServe()
    {
        if (PickRandom(true, false)) return WayToServe.OnTable;
        return PickRandom(true, false) ? WayToServe.ToAnybody : WayToServe.AtStall;
    }

    /// <summary>Takes the next step towards a customer eating a pizza, such as baking or serving it.</summary>
    void TakeNextStep(WayToServe way)
    {
        var holder = FindReachable(customer => customer.HeldPizza is not null && !customer.Motions.IsMoving);
        if (holder is not null)
        {
            Eat(holder);
            return;
        }
        var pizzaOnTable = park.PizzaOnTable;
        if (pizzaOnTable is not null && FindReachable(park.table.IsHumanOccupying) is { } seated)
        {
            Eat(way == WayToServe.OnTable && CanTouch(pizzaOnTable) ? pizzaOnTable : seated);
            return;
        }
        if (IsMealUnderWay()) return;
        if (pizzaOnTable is not null) DragCustomerTo(park.table.GetAvailableOccupyPeg(random: false));
        else if (park.PizzaOnCounter is { } fresh) TakeFromCounter(fresh, way);
        else MakePizza();
    }

    bool IsMealUnderWay() => park.customers.Exists(customer => IsBusyInView(customer) || IsWalkingToTable(customer));

    bool IsBusyInView(PizzaCustomer customer)
    {
        bool isBusy = customer.HeldPizza is not null || customer.IsJumping;
        return isBusy && CanSee(customer);
    }

    // Whether a customer is walking towards the table, which is at the front left of the park.
    static bool IsWalkingToTable(PizzaCustomer customer)
    {
        const float MaxZ = 1, MaxForwardX = -.5f;
        return customer.Motions.IsMoving && customer.Transform is { Position.Z: < MaxZ, Forward.X: < MaxForwardX };
    }

    void TakeFromCounter(Pizza pizza, WayToServe way)
    {
        if (way == WayToServe.OnTable && CanTouch(pizza))
        {
            Drag(pizza, onto: park.table.ItemRef);
            return;
        }
        if (way == WayToServe.ToAnybody && CanTouch(pizza) && FindReachable(customer => customer.HasEmptyHands) is { } anybody)
        {
            Drag(pizza, onto: anybody);
            Wait(.5f);
            return;
        }
        if (FindReachable(park.IsAtStall) is not { } buyer)
        {
            DragCustomerTo(park.stall.GetAvailableOccupyPeg(random: false));
            return;
        }
        // A tap on the pizza also reaches the customer who bought it.
        Tap(CanTouch(pizza) ? PickRandom<Component>(buyer, pizza) : buyer);
        Wait(1.5f);
    }

    /// <summary>Makes a customer eat a pizza, by tapping one of them.</summary>
    /// <param name="tapped">Customer with a pizza, or the pizza itself.</param>
    void Eat(Component tapped)
    {
        Tap(tapped);
        Wait(1);
        TakeScreenshot("Munch");
        Wait(1.7f);
    }

    void FeedThePug()
    {
        var munched = ListenFor("pug_munch");
        RepeatUntil("the pug has a pizza", munched, () =>
        {
            if (park.pug.IsEating) return;
            MakePizza();
            if (park.PizzaOnCounter is not { } pizza || !CanTouch(pizza)) return;
            Drag(pizza, onto: Target.OnScreen(.6f, .02f).Named("the grass"), holdSeconds: .8f);
            Wait(1);
        });
        Wait(.9f);
        WaitForReward("the pug eats what falls", munched);
    }

    void ClimbAndSlide()
    {
        var bounced = ListenFor("Collide");
        RepeatUntil("somebody has slid down", bounced, () =>
        {
            var kids = park.slide.occupyPegs.Select(step => step.AttachedItemAsHuman);
            if (kids.LastOrDefault(kid => kid is not null) is not { } highestKid)
            {
                DragCustomerTo(park.slide.occupyPegs[0]);
                return;
            }
            if (!CanTouch(highestKid)) return;
            Tap(highestKid);
            Wait(.3f);
            if (highestKid.IsSitting()) TakeScreenshot("Down the slide");
            Wait(.9f);
        });
        WaitForReward("a bounce at the end", bounced);
    }

    void Swing()
    {
        var swung = ListenFor("Swing_Up_Down");
        // The swing is pulled by its bar, so that a rider stays on it.
        RepeatUntil("the swing is pulled", swung, () => Press(Target.Beside(park.swing.seat, 0)).MoveBy(.2f, 0).Lift());
        WaitForReward("it swings", () => park.swing.SeatAngle > 5);
    }

    // Seats a customer on the branch of the bird, which has to leave it first.
    void SitOnBranch()
    {
        var bird = Require<Bird>();
        var branch = park.tree.FloorPeg;
        RepeatUntil("somebody sits on the bird's branch", () => branch.AttachedItem is not null, () =>
        {
            if (branch.IsAvailable) DragCustomerTo(branch);
            else if (CanTouch(bird))
            {
                Tap(bird);
                Wait(1.1f);
            }
        });
        TakeScreenshot("Room on the branch");
    }

    void ChaseSquirrel()
    {
        var squirrel = Require<Squirrel>();
        if (!CanTouch(squirrel)) return;
        Tap(squirrel);
        Wait(1.5f);
        WaitForReward("the squirrel has had its run", () => !squirrel.IsMoving);
    }

    void MakePizza() =>
        RepeatUntil("a pizza steams on the counter", () => park.PizzaOnCounter is { } pizza && park.stall.IsPizzaPresent(pizza), () =>
        {
            if (park.pizzaGuy is { IsTossing: true } or { IsLifting: true }) return;
            if (park.pizzaGuy.HeldPizza is { } stuck) Flick(stuck, .3f, .4f);
            else Tap(park.pizzaGuy);
        });

    /// <summary>Drags a customer until they snap to a peg. Does nothing if there is no peg or no customer with empty hands.</summary>
    void DragCustomerTo(BaseSnapPeg? peg)
    {
        var customer = FindReachable(candidate => !candidate.Motions.IsMoving && candidate.HasEmptyHands);
        if (peg is null || customer is null) return;
        var finger = Press(customer).MoveBy(0, .05f, seconds: .1f);
        for (int frame = 0; frame < 90 && customer.Seat != peg; frame++)
        {
            var offset = Pixel(peg) - Pixel(customer);
            // A seated customer needs an extra pull to leave the seat.
            var pull = customer.Seat is null ? default : Vector2.Normalize(offset) * 6;
            finger.StepToward(finger.Pixel + offset * .3f + pull);
        }
        Wait(.3f);
        finger.Lift();
        Wait(.5f);

        static Vector2 Pixel(Component component) => Target.Beside(component, 0).Pixel!.Value;
    }

    PizzaCustomer? FindReachable(Func<PizzaCustomer, bool> matches) =>
        park.customers.Find(customer => matches(customer) && !customer.IsJumping && CanSee(customer) && CanTouch(customer));
}
