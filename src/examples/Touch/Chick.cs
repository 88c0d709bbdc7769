/*
 * Switches a steering agent between a calm loop and a short flight, and passes its speed to the
 * animator. PickAbout and RunAway each take a new run from mood, which ends the older one.
 */
using Mobbi;
using static Mobbi.SteeredAgent.SteeringBehavior;

namespace Toybox.Examples;

/// <summary>Picks about in the yard with the others, and runs from fingers.</summary>
public sealed class Chick : Component, IPointerDown
{
    public SteeredAgent? agent;

    readonly RunToken mood = new();
    Animator? animator;

    void IPointerDown.OnPointerDown(PointerEvent finger)
    {
        Sound.Play("sfx_stl_chick_chirping", Transform);
        animator!.SetTrigger("Hop");
        Run(RunAway());
    }

    protected override void OnStarted()
    {
        animator = this.Get<Animator>();
        Run(PickAbout());
    }

    protected override void OnUpdate()
    {
        agent!.UpdateBehavior();
        animator!.SetFloat("walkSpeed", agent.Velocity.Length());
    }

    IEnumerator<Wait> PickAbout()
    {
        var run = mood.Next();
        agent!.MaxSpeed = .9f;
        while (run.IsNewest)
        {
            agent.Behavior = Flock;
            yield return Wait.Seconds(Chance.Between(1.5f, 4));
            // A tap may have come during the wait; going on would replace the flight's Wander with
            // None.
            if (!run.IsNewest) yield break;
            agent.Behavior = None;
            yield return Wait.Seconds(Chance.Between(1, 3f));
        }
    }

    IEnumerator<Wait> RunAway()
    {
        var run = mood.Next();
        (agent!.MaxSpeed, agent.Behavior) = (3.5f, Wander);
        // Turns the chick round on the spot by reversing its velocity.
        agent.ResetVelocityAndPosition(-agent.Velocity, agent.Position);
        yield return Wait.Seconds(1.2f);
        // After several quick taps only the last flight goes back to picking.
        if (run.IsNewest) Run(PickAbout());
    }
}
