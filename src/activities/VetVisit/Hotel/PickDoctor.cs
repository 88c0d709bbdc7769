namespace Mobbi.AtTheVet;

/// <summary>Component for the vet who looks after the pet hotel.</summary>
sealed class PickDoctor : PracticeFigure
{
    protected override void OnStarted()
    {
        base.OnStarted();
        animator.SetRightArmLiftAmount(.5f);
    }
}
