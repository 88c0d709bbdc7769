namespace Mobbi.SeasonalHunt;

/// <summary>Pops up, looks around, and runs for it.</summary>
public sealed class Seasonal_Rabbit : Surprise
{
    public Animator animator = null!;

    public SoundClip? rabbitClip;

    public void RunAway()
    {
        float side = RandomSide();
        Transform.Rotation = Angle.LookRotation(new(side, 0, 0));
        animator.SetFloat("walkSpeed", 4);
        Leave(new(15 * side, Chance.Range(-2, 2), 0), 3, rabbitClip);
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        animator.SetTrigger("Happy");
        After(1, RunAway);
    }
}
