namespace Mobbi.SpaceExplorers;

/// <summary>Makes the astronaut fetch lost cargo items and throw them back to the shuttle.</summary>
sealed class CargoRetrieval(SJ_Controller game, SJ_Astronaut astronaut)
{
    /// <summary>Throwing speed per square unit of the squared distance to the shuttle, in units per second.</summary>
    const float ThrowSpeedFactor = .75f;

    bool isJunkBeingChased;

    /// <summary>Whether the astronaut is free to fetch a cargo item, and not already holding or fetching one.</summary>
    public bool CanFetchNext => astronaut.Held is null && !isJunkBeingChased;

    Transform CameraTransform => Camera.GetCameraOf(game).Transform;

    /// <summary>Coroutine that makes the astronaut fly to a cargo item and grab it, unless the player gets there first.</summary>
    public IEnumerator<Wait> Fetch(Cargo cargo)
    {
        isJunkBeingChased = true;
        // The astronaut may still be climbing out of the shuttle.
        yield return Wait.Until(() => astronaut.draggable.CanDrag);
        game.CancelTimeout();
        cargo.AvoidedTransform = null;
        astronaut.TurnTo(cargo.Transform);
        astronaut.SetRocketBootsEnabled(true);
        try
        {
            yield return FlyTo(cargo);
        }
        finally
        {
            isJunkBeingChased = false;
            cargo.AvoidedTransform = astronaut.Transform;
            astronaut.SetRocketBootsEnabled(false);
        }
        game.ResetTimeout();
        astronaut.TurnTo(CameraTransform);
        if (CanFetch(cargo)) astronaut.AssignItem(cargo);
    }

    /// <summary>Moves the astronaut towards a cargo item until it is within arm's reach or can no longer be fetched.</summary>
    Coroutine FlyTo(Cargo cargo)
    {
        // The movement would take three seconds for the whole distance. It ends at 85 percent, within the reach of the arms.
        const float Duration = 3;
        const float Reach = .85f;
        var start = astronaut.Transform.Position;
        return game.Over(Reach * Duration,
            progress => astronaut.Transform.Position = Vector3.Lerp(start, cargo.Transform.Position, Reach * progress),
            asLongAs: () => CanFetch(cargo));
    }

    bool CanFetch(Cargo cargo) => cargo.IsCatchable && !astronaut.draggable.IsDragging;

    /// <summary>Makes the astronaut turn to the shuttle and throw the held cargo item into its bay.</summary>
    public void TurnAndThrow() => astronaut.TurnTo(game.shuttle.cargoThrowTarget, seconds: .4f, Throw);

    void Throw()
    {
        if (astronaut.Held is not { } cargo) return;
        astronaut.ReleaseItem();
        var offset = game.shuttle.cargoThrowTarget.Position - cargo.Transform.Position;
        cargo.IsCollectible = true;
        float squaredDistance = (offset with { Z = 0 }).LengthSquared();
        cargo.MoveAt(offset.Normalized() * (ThrowSpeedFactor * squaredDistance));
        Sound.RaiseEvent("Astronaut_Jump", cargo.Transform);
        astronaut.TurnTo(CameraTransform);
    }
}
