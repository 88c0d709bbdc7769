namespace Mobbi.SeasonalHunt;

/// <summary>Rabbit that pops out of a box, looks around and runs off-screen.</summary>
public sealed class Seasonal_Rabbit : Surprise
{
    public Animator animator = null!;

    public SoundClip? rabbitClip;

    /// <summary>Makes the rabbit run off-screen, to a random side.</summary>
    public void RunAway()
    {
        float direction = GetRandomSide();
        Transform.Rotation = Angle.LookRotation(new(direction, 0, 0));
        animator.SetFloat("walkSpeed", 4);
        Leave(new(15 * direction, GameRandom.Range(-2, 2), 0), seconds: 3, rabbitClip);
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        animator.SetTrigger("Happy");
        After(1, RunAway);
    }
}
