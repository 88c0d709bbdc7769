namespace Mobbi.AtTheVet;

/// <summary>Vet who looks after the pet hotel.</summary>
sealed class PickDoctor : PracticeFigure
{
    protected override void OnStarted()
    {
        base.OnStarted();
        animator.SetRightArmLiftAmount(.5f);
    }
}
