using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.TrainSetGo;

/// <summary>Knocks bricks off the train. They bounce away and disappear shortly afterwards.</summary>
sealed class BrickToss(BrickBuildingController_MKTR building)
{
    // Time between the hit and the removal of the brick, in seconds.
    const float LooseSeconds = 1.5f;

    // Offset of a loose brick towards the viewer, in units. It keeps the brick clear of the train.
    const float FrontOffset = -.9f;

    // Upward speed of a loose brick, in units per second.
    const float RiseSpeed = 2;

    // Horizontal speed of a loose brick against the direction of travel, as a fraction of the train's speed.
    const float PushFraction = .5f;

    static TrainController_TSG Train => TrainController_TSG.Instance;

    /// <summary>Knocks a brick off the train, along with all bricks on top of it.</summary>
    /// <param name="lowest">Lowest brick of the stack.</param>
    public void TossWithStack(BuildComponentProp_MKTR lowest)
    {
        foreach (var brick in lowest.GetAllInChildren<BuildComponentProp_MKTR>(includeInactive: true))
        {
            if (brick != lowest) Toss(brick);
        }
        Toss(lowest);
    }

    /// <summary>Knocks a single brick off the train.</summary>
    public void Toss(BuildComponentProp_MKTR brick)
    {
        if (brick.Get<BrickBuildingProp>() is not { } prop) return;
        RemoveDirt(brick);
        building.RemoveAnchoredBrick(brick);
        KnockOff(prop);
    }

    static void RemoveDirt(BuildComponentProp_MKTR brick)
    {
        if (brick.dirtMeshRenderer is not { } dirt) return;
        foreach (var mud in Train.MudControllers) mud.RemoveMeshRenderer(dirt);
    }

    static void KnockOff(BrickBuildingProp prop)
    {
        prop.Detach();
        prop.Transform.Parent = null;
        prop.Transform.Position += new Vector3(0, 0, FrontOffset);
        prop.AddRigidbody();
        // Toss sets the velocity of the player's last drag, so the velocity from the train has to be set afterwards.
        prop.Toss();
        prop.Get<PhysicsBody>()?.Velocity = new(-Train.sSpeed * PushFraction, RiseSpeed, 0);
        prop.CallAfter(LooseSeconds, prop.ThrowAway);
    }
}
