namespace Mobbi.AnimalNurturing;

/// <summary>
/// Behaviour in which the chosen pet greets the player: it jumps for joy, and then waves. Another behaviour can interrupt the greeting.
/// After the greeting, the pet starts to react to neglect.
/// </summary>
public sealed class HelloBehaviour : HouseComponent, IBehaviour
{
    const float JumpSeconds = 2;
    const float WaveSeconds = 1.4f;

    Coroutine? greeting;

    /// <summary>Starts the pet's greeting. Called when the player has chosen a pet.</summary>
    public void SayHello()
    {
        House.behaviours.StartAction(this);
        House.SetBusy(BusyStates.Greeting, isBusy: true);
        House.petAnimator.Jump();
        Restart(ref greeting, JumpAndWave());
    }

    public void Cancel()
    {
        if (greeting is not { IsRunning: true }) return;
        Tweening.CompleteNow(House.pet.petObject!.Transform);
        greeting.Stop();
    }

    IEnumerator<Wait> JumpAndWave()
    {
        try
        {
            yield return Wait.Seconds(JumpSeconds);
            House.petAnimator.RotateWaving();
            House.expressions.Wave();
            yield return Wait.Seconds(WaveSeconds);
        }
        finally
        {
            if (House.IsAlive())
            {
                House.SetBusy(BusyStates.Greeting, isBusy: false);
                House.lackOfCare.Begin();
            }
        }
    }
}
