namespace Mobbi.SpaceExplorers;

/// <summary>Makes the astronaut fly to lost cargo items, and throw them back to the shuttle.</summary>
sealed class CargoRetrieval(SJ_Controller game, SJ_Astronaut astronaut)
{
    /// <summary>
    /// Speed at which the astronaut throws a cargo item, in units per second for each square unit of its squared distance from the shuttle.
    /// </summary>
    const float ThrowSpeedFactor = .75f;

    /// <summary>Whether the astronaut is flying to a lost cargo item.</summary>
    public bool isJunkBeingChased { get; private set; }

    Transform CameraTransform => Camera.GetCameraOf(game).Transform;

    /// <summary>Coroutine in which the astronaut flies to a cargo item and takes it, unless the player is faster.</summary>
    public IEnumerator<Wait> Fetch(Cargo item)
    {
        isJunkBeingChased = true;
        // The astronaut may still be climbing out of the shuttle.
        yield return Wait.Until(() => astronaut.draggable.CanDrag);
        game.CancelTimeout();
        item.AvoidedTransform = null;
        astronaut.TurnTo(item.Transform);
        astronaut.SetRocketBootsEnabled(true);
        try
        {
            yield return FlyTo(item);
        }
        finally
        {
            isJunkBeingChased = false;
            item.AvoidedTransform = astronaut.Transform;
            astronaut.SetRocketBootsEnabled(false);
        }
        game.ResetTimeout();
        astronaut.TurnTo(CameraTransform);
        if (CanFetch(item)) astronaut.AssignItem(item);
    }

    bool CanFetch(Cargo item) => item.IsCatchable && !astronaut.draggable.IsDragging;

    /// <summary>Moves the astronaut towards a cargo item until the item is within reach or can no longer be fetched.</summary>
    Coroutine FlyTo(Cargo item)
    {
        // The movement would take three seconds for the whole distance. It ends at 85 percent, within the reach of the arms.
        const float Duration = 3;
        const float Reach = .85f;
        var start = astronaut.Transform.Position;
        return game.Over(Reach * Duration,
            progress => astronaut.Transform.Position = Vector3.Lerp(start, item.Transform.Position, Reach * progress),
            asLongAs: () => CanFetch(item));
    }

    /// <summary>Makes the astronaut turn to the shuttle and throw the held cargo item to it.</summary>
    public void TurnAndThrow() => astronaut.TurnTo(game.shuttle.cargoThrowTarget, seconds: .4f, Throw);

    void Throw()
    {
        if (astronaut.Held is not { } item) return;
        astronaut.ReleaseItem();
        var offset = game.shuttle.cargoThrowTarget.Position - item.Transform.Position;
        item.IsCollectible = true;
        float squaredDistance = (offset with { Z = 0 }).LengthSquared();
        item.MoveAt(offset.Normalized() * (ThrowSpeedFactor * squaredDistance));
        Sound.RaiseEvent("Astronaut_Jump", item.Transform);
        astronaut.TurnTo(CameraTransform);
    }
}
