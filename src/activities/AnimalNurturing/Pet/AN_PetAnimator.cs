namespace Mobbi.AnimalNurturing;

/// <summary>Carries the pet: to its spot in each room, and up and down when it is touched. The pet itself moves by its clips.</summary>
public sealed class AN_PetAnimator : HouseComponent
{
    const float jumpHeight = .3f;
    const float jumpDuration = .35f;
    const float rotationAngle = 15;
    const float rotationDuration = .2f;
    const int times = 3;

    Transform? target;

    public void MoveTo(Transform anchor)
    {
        target = anchor;
        KillTweens();
    }

    /// <summary>Stands where it belongs, whatever it was up to.</summary>
    public void KillTweens()
    {
        Tweening.Kill(Transform);
        if (target is not null) Transform.LocalPosition = target.Position;
        Transform.LocalRotation = Quaternion.Identity;
    }

    /// <summary>For joy that somebody has come.</summary>
    public void Jump() => House.pet.petObject!.Transform.Punch(new(0, jumpHeight, 0), jumpDuration, vibrato: 1).Eased(Ease.InOutBounce)
        .Repeat(times, LoopMode.PingPong);

    /// <summary>Rocks from side to side, and then turns a little.</summary>
    public void RotateWaving()
    {
        var wave = Tweening.Sequence(Transform);
        for (int i = 0; i < times; i++)
            wave.Append(Turn(new(0, 0, rotationAngle))).Append(Turn(new(0, 0, -rotationAngle)));
        wave.Append(Turn(new(0, 8, 0)));
    }

    public void PettingFeedback() => React(target => target.Punch(new(0, .2f, 0), 1, vibrato: 2, elasticity: 0));

    public void HappyFeedback() => React(target => target.Punch(new(0, .5f, 0), 1, vibrato: 5, elasticity: 0));

    public void PettingAnnoyedFeedback() => React(target => target.Shake(new(.2f), 1));

    Tweener Turn(Vector3 angles) => Transform.RotateLocalTo(angles, rotationDuration).Eased(Ease.OutQuad);

    // The newest takes the place of the last, from the spot on which the pet belongs. After a wave it still has to turn back.
    void React(Func<Transform, Tweener> react)
    {
        var askew = Transform.LocalRotation;
        KillTweens();
        Transform.LocalRotation = askew;
        Turn(default);
        react(Transform).WhenKilled(() => House.SetBusy(Busy.Petted, false));
    }
}
