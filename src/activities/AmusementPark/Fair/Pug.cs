namespace Mobbi.AmusementPark;

/// <summary>Dog that runs to the teddy bear and stays next to it.</summary>
sealed class Pug : MobbiTottle
{
    /// <summary>Horizontal distance between the teddy bear and the dog that stands next to it, in units.</summary>
    const float SideOffset = .9f;

    /// <summary>Z coordinate at which the dog stands.</summary>
    const float Depth = -6.5f;

    Coroutine? following;
    Transform? followTarget;

    // Whether the dog steps aside for other figures. False while the dog follows the teddy bear, because it would immediately return.
    protected override bool IsFreeOnFloor => following is not { IsRunning: true } && base.IsFreeOnFloor;

    public override bool Fart() => Freak();

    public void FollowProp(BaseProp prop) => Restart(ref following, Follow(prop));

    IEnumerator<Wait> Follow(BaseProp prop)
    {
        const float MaxSquaredDistance = .3f;
        followTarget ??= new SceneObject(name: "Beside the toy", Transform.Parent).Transform;
        while (prop.IsAlive())
        {
            SetTemporaryObjectOfInterest(prop.Transform, timeOut: 1, overrideCurrent: true);
            float x = prop.Transform.Position.X;
            float sideOffset = x < Transform.Position.X ? SideOffset : -SideOffset;
            followTarget.Position = new(x + sideOffset, groundLevel, Depth);
            bool isTooFar = Vector3.DistanceSquared(Transform.Position, followTarget.Position) > MaxSquaredDistance;
            if (isTooFar) Seek(followTarget, stoppingDistance: .3f, doRun: true, () => WhenIdle(() => TurnTo(prop.Transform)));
            yield return Wait.NextFrame;
        }
    }
}
