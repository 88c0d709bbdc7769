using static Mobbi.Farm.TimeForBedSceneController;

namespace Mobbi.Farm;

/// <summary>
/// Brick for an animal's bed. Hidden until the tractor arrives, it then drops out of the scoop in front of the base plate.
/// </summary>
public sealed class TimeForBedBuildBrick : KiroPlasticBrick, IDragListener
{
    // Tolerance in front of the row of loose bricks, in units. Also the distance in front of the bed to which a brick behind the bed is
    // moved.
    const float Tolerance = .25f;

    /// <summary>The brick's entry in the <see cref="BedPlan"/>.</summary>
    public BrickModel.Part part = null!;

    static TimeForBedSceneController Game => TimeForBedSceneController.Instance!;

    TimeForBedBuildBlueprint Bed => (TimeForBedBuildBlueprint)buildBlueprint;

    // A drag moves the brick to the bed at once, even if the finger only slips during a tap.
    bool IDragListener.RequiresDeliberateDrag => true;

    // Whether the player could take the brick off the bed.
    bool CanBeTakenOff => CanBeMoved && !IsLocked && IsClicked && !IsAnchoredBlocked;

    // Whether the brick occupies the place of the next brick, which can therefore not be placed by a tap.
    bool BlocksNextBrick => CanBeTakenOff && !Bed.TappedBlock.IsAlive() && Bed.IsNextPositionBlocked;

    public override void InitializeBrick(IFreeBuildController controller, bool extra)
    {
        base.InitializeBrick(controller, extra);
        Interactable = false;
        Object.IsActive = false;
        Transform.Parent = null;
        Game.tractor.AddDeliveryItem(Transform);
    }

    public override void OnPointerUp(PointerEvent? eventData)
    {
        if (Bed.IsDoorOpen && Game.ActiveAnimal is { IsInBed: true }) Bed.CloseDoor();
        bool isTap = eventData is not null && eventData == touchEventData && !IsDragged;
        base.OnPointerUp(eventData);

        if (isTap) ReactToTap();
    }

    void ReactToTap()
    {
        if (IsLooseBrick() && rgdbody is { IsDynamic: true } body)
        {
            // Makes a brick hop if it is not the next one, so that every tap has an effect.
            body.Velocity = new(0, 4, 0);
            Game.PlaySFX(AudioSFX.Brick_Unclick);
        }
        else if (BlocksNextBrick)
        {
            // A brick that is moved off the screen drops in again at another position.
            OffScreen();
            Game.PlaySFX(AudioSFX.Brick_Unclick);
        }
    }

    protected override void OnPhysicsStep()
    {
        if (Game.IsCurrentScene && IsTooFarBack()) Transform.Position = Transform.Position.With(z: Bed.Transform.Position.Z - Tolerance);
        if (IsLooseBrick() && IsTooFarForward()) OffScreen();
        base.OnPhysicsStep();
    }

    bool IsTooFarForward() => Transform.Position.Z < BedtimeScene.BrickRowZ - Tolerance;

    protected override IEnumerator<Wait> BlockExplodePath()
    {
        Transform.Parent = null;
        Transform.Rotation = Quaternion.Identity;
        IsClicked = false;
        rgdbody = this.Require<PhysicsBody>();
        SetSolid(false);

        Vector3 start = Transform.Position;
        Vector3 target = new(start.X, floorLevel + 2, BedtimeScene.BrickRowZ);
        yield return Over(.75f, t =>
        {
            Transform.Position = Vector3.Lerp(start, target, t).Add(y: explodeCurve.Evaluate(t));
            Transform.LocalScale = new(MathF.Max(t + .5f * explodeCurve.Evaluate(t), .01f));
        });

        rgdbody.IsDynamic = true;
        rgdbody.Velocity = default;
        Building.ReleaseBrick(this);
        BecomeLoose();
        yield return Wait.Seconds(.5f);
        isExploded = true;
        Interactable = true;
    }
}
