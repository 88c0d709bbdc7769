namespace Mobbi.FoodFun;

/// <summary>Makes the pug follow a pizza that the player is dragging or has dropped. The pug eats it once it is on the ground.</summary>
sealed class PizzaHunt(PizzaParkPug pug, Pizza pizza)
{
    /// <summary>Horizontal distance from the pizza at which the pug stops, in units.</summary>
    const float StopOffset = .9f;

    /// <summary>Squared distance within which the pug counts as having arrived.</summary>
    const float ArrivalDistanceSquared = .3f;

    /// <summary>
    /// Minimum horizontal distance between the pug and the centre of the table, in units. Prevents the pug's head from clipping through the
    /// table top.
    /// </summary>
    const float MinTableDistance = 1.35f;

    /// <summary>Minimum change of destination that makes the pug start walking again, in units.</summary>
    const float MinDestinationChange = .2f;

    Vector3? destination;

    static PizzaParkController Park => PizzaParkController.Instance!;

    Vector3 PugPosition => pug.Transform.Position;

    Vector3 PizzaPosition => pizza.Transform.Position;

    bool IsPizzaOnGround => PizzaPosition.Y <= 0;

    /// <summary>Makes the pug walk to the pizza, and eat it once it is on the ground. Call once per frame.</summary>
    public void ApproachOrEat()
    {
        var target = GetStopPosition();
        bool hasArrived = Vector3.DistanceSquared(PugPosition, target) <= ArrivalDistanceSquared;
        if (!hasArrived) WalkTo(target);
        else if (IsPizzaOnGround) pug.Eat(pizza);
    }

    void WalkTo(Vector3 target)
    {
        if (!pug.CanWalk() || !IsNewDestination(target)) return;
        destination = target;
        pug.WalkTo(target);
    }

    /// <summary>Returns the position on the ground beside the pizza where the pug stops.</summary>
    Vector3 GetStopPosition()
    {
        float x = PizzaPosition.X + (PizzaPosition.X < PugPosition.X ? StopOffset : -StopOffset);
        if (!IsPizzaOnGround) x = ClampOutsideTable(x);
        return new(Park.ClampX(x), 0, pug.zPos);
    }

    /// <summary>Pushes an x position clear of the table, towards the side that the pug is on.</summary>
    float ClampOutsideTable(float x)
    {
        float tableX = Park.table.Transform.Position.X;
        if (MathF.Abs(x - tableX) >= MinTableDistance) return x;
        return tableX + (PugPosition.X < tableX ? -MinTableDistance : MinTableDistance);
    }

    bool IsNewDestination(Vector3 target) => destination is not { } last || MathF.Abs(last.X - target.X) > MinDestinationChange;
}
