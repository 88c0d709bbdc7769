namespace Mobbi.AtTheVet;

/// <summary>The vet worries with each pet, and checks it once it is calm.</summary>
sealed class TottleDoctor_CALM : PracticeFigure, IRepositionable
{
    public Transform waitingSpot = null!;
    public Transform checkPetSpot = null!;

    /// <summary>Half of the table, behind which only a head would be seen.</summary>
    public float hidden = 2.5f;

    Coroutine? worrying;

    Vector3 IRepositionable.ClampToBounds(Vector3 position) =>
        MathF.Abs(position.X) < hidden ? position with { X = MathF.CopySign(hidden, position.X) } : position;

    public void SetWorriedFace() => PushExpression(HumanExpression.ScaredNervous, float.MaxValue, true);

    /// <summary>Forgets its worries for a moment.</summary>
    public void React(Func<bool> reaction)
    {
        PopExpression();
        WhenIdle(() =>
        {
            reaction();
            Restart(ref worrying, WorryAgain());
        });
    }

    /// <summary>Walks over to the pet, is glad, and goes back to where it waits.</summary>
    public Wait CheckPet() => Do(CheckPet).End();

    protected override void OnStarted()
    {
        base.OnStarted();
        animator.SetRightArmLiftAmount(.5f);
    }

    protected override void HandleTap() => WaveAt(null);

    IEnumerator<Wait> WorryAgain()
    {
        yield return Wait.While(() => IsIdle, atMost: .1f);
        yield return Wait.Until(() => IsIdle);
        SetWorriedFace();
    }

    IEnumerator<Wait> CheckPet(FigureTask task)
    {
        yield return task.Seek(checkPetSpot, .1f);
        worrying?.Stop();
        PopExpression();
        yield return Wait.Seconds(1);
        Celebrate();
        yield return Wait.Seconds(2);
        yield return task.Seek(waitingSpot, .1f);
        // Round by way of the child, who would else see its back.
        yield return task.TurnTo(Viewer);
        yield return task.TurnTo(checkPetSpot);
    }
}
