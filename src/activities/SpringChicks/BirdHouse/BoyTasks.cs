using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.SpringToLife;

/// <summary>Tasks for the boy at the bird house: demonstrating how to build, fetching eggs, and putting them on top.</summary>
sealed class BoyTasks(SceneController_TWET game)
{
    const float HopHeight = 1.5f;
    const float HopTime = .25f;

    /// <summary>Distance at which the boy stops in front of an egg or the bird house, in units.</summary>
    const float StoppingDistance = 2;

    HumanTottle_TWET Boy => game.humanTottle;

    AttachPoint Hands => Boy.brickHoldPoint;

    /// <summary>
    /// Steps in which the boy carries a brick to the bird house and places it. Yield them directly from the task's coroutine, so that the
    /// task ends if one of them fails.
    /// </summary>
    public IEnumerable<Wait> PlaceFirstBrick(FigureTask task, BrickBuildingProp brick)
    {
        yield return task.Seek(brick.Transform, stoppingDistance: 1, cancelCondition: () => !brick.IsAlive());
        yield return Wait.For(BringBrick(brick, Hands));
        yield return Wait.Seconds(.3f);
        yield return task.Seek(game.buildingPlace, StoppingDistance);
        yield return Wait.For(BringBrick(brick, game.centerAttachPoint));
    }

    /// <summary>
    /// Coroutine that makes an object hop into the boy's hands or onto the bird house. If there is no room for it, the object falls.
    /// </summary>
    IEnumerator<Wait> BringBrick(BrickBuildingProp prop, AttachPoint point)
    {
        yield return Wait.Until(() => Boy.IsIdle);
        if (!prop.IsAlive() || prop.IsDragging) yield break;
        prop.IsTouchable = true;
        bool hasRoom = point.CanAttach(prop);
        prop.Detach();
        if (hasRoom) yield return Wait.For(HopTo(point, prop));
        else prop.Drop();
    }

    static IEnumerator<Wait> HopTo(AttachPoint point, BrickBuildingProp prop)
    {
        prop.PickUp();
        // The attach point is reserved during the hop.
        bool isHopping = prop.TryHopToAttachPoint(point, HopHeight, HopTime, Settle);
        if (isHopping) yield return Wait.Until(() => !point.IsReservedFor(prop));

        void Settle()
        {
            if (point is BuildAttachPoint || !prop.IsAttached) prop.Drop();
        }
    }

    /// <summary>Task coroutine: the boy goes to an egg on the ground and picks it up.</summary>
    public IEnumerator<Wait> FetchEgg(FigureTask task, EggBrick_TWET egg)
    {
        yield return Wait.For(Boy.JumpToFloor(task));
        yield return task.Seek(egg.Transform, StoppingDistance, cancelCondition: () => !egg.IsAlive() || egg.IsDragging || egg.IsAttached);
        if (Hands.IsAvailable) yield return Wait.For(BringBrick(egg.BrickBuildingProp, Hands));
        FacePlayer();
    }

    /// <summary>Task coroutine: the boy puts the egg that he is holding on the highest free spot of the bird house.</summary>
    public IEnumerator<Wait> PutOnTop(FigureTask task, EggBrick_TWET egg)
    {
        // A boy who sits on the building can reach the top from there.
        if (!Boy.IsAttached) yield return task.Seek(game.buildingPlace, StoppingDistance);
        // Finds the top again, because the player may have added bricks in the meantime.
        if (game.IsHoldingEgg && game.FindTop(egg) is { } top) yield return Wait.For(BringBrick(egg.BrickBuildingProp, top));
        game.ResetTimeout();
        if (!Boy.IsAttached) FacePlayer();
    }

    // Not a step of the task, because the boy ignores taps on the egg until his task has ended.
    void FacePlayer() => Boy.WhenIdle(() => Boy.TurnTo(Camera.GetCameraOf(game).Transform));
}
