namespace Mobbi.AnimalNurturing;

/// <summary>
/// The new pet jumps for joy, and then waves. Whatever comes between ends that, and from then on it minds being left alone.
/// </summary>
public sealed class HelloBehaviour : HouseComponent, IBehaviour
{
    const float JumpSeconds = 2;
    const float WaveSeconds = 1.4f;

    Coroutine? greeting;

    public void SayHello()
    {
        House.behaviours.StartAction(this);
        House.SetBusy(Busy.Greeting, true);
        House.petAnimator.Jump();
        Restart(ref greeting, Greet());
    }

    public void Cancel()
    {
        if (greeting is not { IsRunning: true }) return;
        Tweening.Finish(House.pet.petObject!.Transform);
        greeting.Stop();
    }

    IEnumerator<Wait> Greet()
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
                House.SetBusy(Busy.Greeting, false);
                House.lackOfCare.Begin();
            }
        }
    }
}
