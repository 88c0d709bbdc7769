namespace Mobbi.SpaceExplorers;

/// <summary>Pug astronaut, who barks instead of speaking.</summary>
public sealed class BO_PugAstronuat : BO_Astronaut
{
    public override void HandleTimeOut()
    {
        LookAtViewer(3);
        SetTriggerBriefly("Wave", resetAfter: .25f);
    }

    public override void BlinkEyes() => SetTriggerBriefly("EyeBlink", resetAfter: .2f);

    public override void Wave() => Bark("Wave");

    void Bark(string movement)
    {
        RaiseSound("Pug_Bark");
        SetTriggerBriefly(movement, resetAfter: .2f);
    }

    public override void OhReaction() => Bark("Wave");

    public override void JumpCelebration() => Bark("Jump");

    protected override void PlayRandomReaction()
    {
        if (GameRandom.NextValue <= .75f) Wave();
        else JumpCelebration();
    }
}
