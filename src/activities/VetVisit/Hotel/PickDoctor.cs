namespace Mobbi.AtTheVet;

/// <summary>The vet, who looks after the hotel and shares every joy and fright.</summary>
sealed class PickDoctor : PracticeFigure
{
    protected override void OnStarted()
    {
        base.OnStarted();
        animator.SetRightArmLiftAmount(.5f);
    }
}
