namespace Mobbi.AmusementPark;

/// <summary>Dog that runs to the teddy bear and stays next to it.</summary>
sealed class Pug : MobbiTottle
{
    /// <summary>Horizontal distance between the teddy bear and the dog that stands next to it, in units.</summary>
    const float SideOffset = .9f;

    /// <summary>Z coordinate at which the dog stands.</summary>
    const float Depth = -6.5f;

    /// <summary>Squared distance from the place next to the teddy bear at which the dog starts to run.</summary>
    const float MaxSquaredDistance = .3f;

    Coroutine? following;

    // Whether the dog steps aside for other figures. False while the dog follows the teddy bear, because it would immediately return.
    protected override bool IsFreeOnFloor => following is not { IsRunning: true } && base.IsFreeOnFloor;

    /// <summary>Place next to the teddy bear, to which the dog runs.</summary>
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

    // Returns a position next to the toy, on the side on which the dog already is.
    Vector3 GetPositionBeside(BaseProp prop)
    {
        float x = prop.Transform.Position.X;
        float sideOffset = x < Transform.Position.X ? SideOffset : -SideOffset;
        return new(x + sideOffset, groundLevel, Depth);
    }

    void RunTo(BaseProp prop) =>
        Seek(PlaceBesideProp, stoppingDistance: .3f, doRun: true, () => WhenIdle(() => TurnTo(prop.Transform)));
}
