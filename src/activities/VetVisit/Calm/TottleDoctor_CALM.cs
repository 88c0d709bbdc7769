namespace Mobbi.AtTheVet;

/// <summary>The vet worries with each pet, and checks it once it is calm.</summary>
sealed class TottleDoctor_CALM : PracticeFigure
{
    public Transform waitingSpot = null!, checkPetSpot = null!;

    public void SetWorriedFace() => PushExpression(HumanExpression.ScaredNervous, float.MaxValue, true);

    /// <summary>Forgets its worries for a moment.</summary>
    public void React(Func<bool> reaction)
    {
        PopExpression();
        WhenIdle(() =>
        {
            reaction();
            WhenIdle(SetWorriedFace);
        });
    }

    /// <summary>Walks over to the pet, is glad, and goes back to where it waits.</summary>
    public Wait CheckPet() => EndOf(Do(CheckPet));

    protected override void OnStarted()
    {
        base.OnStarted();
        animator.SetRightArmLiftAmount(.5f);
    }

    protected override void HandleTap() => WaveAt(null);

    IEnumerator<Wait> CheckPet(Errand errand)
    {
        yield return errand.Seek(checkPetSpot, .1f);
        PopExpression();
        yield return Wait.Seconds(1);
        Celebrate();
        yield return Wait.Seconds(2);
        yield return errand.Seek(waitingSpot, .1f);
        yield return errand.TurnTo(checkPetSpot);
    }
}
