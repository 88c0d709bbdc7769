namespace Mobbi.AmusementPark;

/// <summary>Pug that follows the teddy bear and stays beside it.</summary>
sealed class Pug : MobbiTottle
{
    /// <summary>Horizontal distance that the dog keeps from the teddy bear, in units.</summary>
    const float SideOffset = .9f;

    /// <summary>Z coordinate at which the dog stands.</summary>
    const float Depth = -6.5f;

    /// <summary>
    /// Maximum squared distance of the dog from its target position beside the teddy bear. If it is farther away, it runs there.
    /// </summary>
    const float MaxSquaredDistance = .3f;

    Coroutine? following;

    // Whether the dog steps aside for other figures. False while the dog follows the teddy bear, because it would immediately return.
    protected override bool IsFreeOnFloor => following is not { IsRunning: true } && base.IsFreeOnFloor;

    /// <summary>Target position of the dog, beside the teddy bear.</summary>
    Transform PlaceBesideProp => field ??= new SceneObject(name: "Beside the toy", Transform.Parent).Transform;

    public override bool Fart() => Freak();

    public void FollowProp(BaseProp prop) => Restart(ref following, Follow(prop));

    IEnumerator<Wait> Follow(BaseProp prop)
    {
        while (prop.IsAlive())
        {
            SetTemporaryObjectOfInterest(prop.Transform, timeOut: 1, overrideCurrent: true);
            PlaceBesideProp.Position = GetPositionBeside(prop);
            bool isTooFar = Vector3.DistanceSquared(Transform.Position, PlaceBesideProp.Position) > MaxSquaredDistance;
            if (isTooFar) RunTo(prop);
            yield return Wait.NextFrame;
        }
    }

    // Returns the dog's target position beside the toy, on the side where the dog currently is.
    Vector3 GetPositionBeside(BaseProp prop)
    {
        float x = prop.Transform.Position.X;
        float sideOffset = x < Transform.Position.X ? SideOffset : -SideOffset;
        return new(x + sideOffset, groundLevel, Depth);
    }

    void RunTo(BaseProp prop) =>
        Seek(PlaceBesideProp, stoppingDistance: .3f, doRun: true, () => WhenIdle(() => TurnTo(prop.Transform)));
}
