namespace Mobbi.AmusementPark;

/// <summary>A dog that runs after a toy, and stays beside it.</summary>
sealed class Pug : MobbiTottle
{
    const float SideOffset = .9f;
    const float Depth = -6.5f;

    Coroutine? following;
    Transform? followTarget;

    // Stepping aside, it would only run back to its toy.
    protected override bool IsOnFloor => following is not { IsRunning: true } && base.IsOnFloor;

    public override bool Fart() => Freak();

    public void FollowProp(BaseProp prop) => Restart(ref following, Follow(prop));

    IEnumerator<Wait> Follow(BaseProp prop)
    {
        followTarget ??= new SceneObject("Beside the toy", Transform.Parent).Transform;
        while (prop.IsAlive())
        {
            SetTemporaryObjectOfInterest(prop.Transform, 1, true);
            float x = prop.Transform.Position.X;
            followTarget.Position = new(x + (x < Transform.Position.X ? SideOffset : -SideOffset), groundLevel, Depth);
            if (Vector3.DistanceSquared(Transform.Position, followTarget.Position) > .3f)
                Seek(followTarget, .3f, true, () => WhenIdle(() => TurnTo(prop.Transform)));
            yield return Wait.Frame;
        }
    }
}
