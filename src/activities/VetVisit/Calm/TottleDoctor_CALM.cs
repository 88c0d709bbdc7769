namespace Mobbi.AtTheVet;

/// <summary>Vet in the quiet room, who looks worried until the pet is calm, and then checks it.</summary>
sealed class TottleDoctor_CALM : PracticeFigure, IRepositionable
{
    public Transform waitingSpot = null!;
    public Transform checkPetSpot = null!;

    /// <summary>
    /// Minimum horizontal distance between the vet and the centre of the examination table, in units. Any closer, and the table would hide
    /// everything but the vet's head.
    /// </summary>
    public float minTableDistance = 2.5f;

    Coroutine? worrying;

    Vector3 IRepositionable.ClampToBounds(Vector3 position) =>
        MathF.Abs(position.X) < minTableDistance ? position with { X = MathF.CopySign(minTableDistance, position.X) } : position;

    public void SetWorriedFace() => PushExpression(HumanExpression.ScaredNervous, float.MaxValue, overwritePreviousExpressions: true);

    /// <summary>
    /// Plays a reaction of the vet, such as <see cref="MobbiTottle.Celebrate"/>. Afterwards, the vet looks worried again.
    /// </summary>
    public void PlayReaction(Func<bool> reaction)
    {
        PopExpression();
        WhenIdle(() =>
        {
            reaction();
            Restart(ref worrying, ResumeWorrying());
        });
    }

    /// <summary>Makes the vet walk to the pet, check it, celebrate and walk back. The returned wait ends when the vet is back.</summary>
    public Wait CheckPet() => StartTask(WalkToPetAndCheck).WaitForEnd();

    protected override void OnStarted()
    {
        base.OnStarted();
        animator.SetRightArmLiftAmount(.5f);
    }

    protected override void HandleTap() => WaveAtCamera();

    IEnumerator<Wait> ResumeWorrying()
    {
        yield return Wait.While(() => IsIdle, timeout: .1f);
        yield return Wait.Until(() => IsIdle);
        SetWorriedFace();
    }

    IEnumerator<Wait> WalkToPetAndCheck(FigureTask task)
    {
        const float CheckSeconds = 1;
        const float CelebrationSeconds = 2;
        yield return task.Seek(checkPetSpot, stoppingDistance: .1f);
        worrying?.Stop();
        PopExpression();
        yield return Wait.Seconds(CheckSeconds);
        Celebrate();
        yield return Wait.Seconds(CelebrationSeconds);
        yield return task.Seek(waitingSpot, stoppingDistance: .1f);
        // The vet turns towards the camera first, so that the player never sees the back.
        yield return task.TurnTo(Viewer);
        yield return task.TurnTo(checkPetSpot);
    }
}
