namespace Mobbi.FoodFun;

/// <summary>
/// Makes the pug follow a pizza that the player drags or has dropped. The pug eats the pizza as soon as it is on the ground.
/// </summary>
sealed class PizzaHunt(PizzaParkPug pug, Pizza pizza)
{
    /// <summary>Horizontal offset from a pizza at which the pug stops, in units.</summary>
    const float StopOffset = .9f;

    /// <summary>Squared distance from its destination within which the pug counts as having arrived.</summary>
    const float ArrivalDistanceSquared = .3f;

    /// <summary>
    /// Minimum horizontal distance of the pug from the centre of the table, in units. Any closer, the pug's head would clip through the
    /// table top.
    /// </summary>
    const float MinTableDistance = 1.35f;

    /// <summary>Minimum distance by which the pug's destination must change before it starts to walk again, in units.</summary>
    const float MinDestinationChange = .2f;

    Vector3? destination;

    static PizzaParkController Park => PizzaParkController.Instance!;

    Vector3 PugPosition => pug.Transform.Position;

    Vector3 PizzaPosition => pizza.Transform.Position;

    bool IsPizzaOnGround => PizzaPosition.Y <= 0;

    /// <summary>
    /// Makes the pug walk to the pizza, and eat it when the pug has arrived and the pizza is on the ground. Called once per frame.
    /// </summary>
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

    /// <summary>Returns the position on the ground beside the pizza at which the pug stops.</summary>
    Vector3 GetStopPosition()
    {
        float x = PizzaPosition.X + (PizzaPosition.X < PugPosition.X ? StopOffset : -StopOffset);
        if (!IsPizzaOnGround) x = ClampOutsideTable(x);
        return new(Park.ClampX(x), 0, pug.zPos);
    }

    /// <summary>Moves an x coordinate away from the table, to the side on which the pug stands.</summary>
    float ClampOutsideTable(float x)
    {
        float tableX = Park.table.Transform.Position.X;
        if (MathF.Abs(x - tableX) >= MinTableDistance) return x;
        return tableX + (PugPosition.X < tableX ? -MinTableDistance : MinTableDistance);
    }

    bool IsNewDestination(Vector3 target) => destination is not { } last || MathF.Abs(last.X - target.X) > MinDestinationChange;
}
