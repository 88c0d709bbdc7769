using static Mobbi.Cars.C_PanVan;

namespace Mobbi.Cars;

/// <summary>Plays the reactions of the driving car to taps: a rainbow, a burst of speed or a fart.</summary>
sealed class CarReactions(C_PanVan car)
{
    /// <summary>Coroutine that plays a reaction, and waits until it has ended.</summary>
    public IEnumerator<Wait> Play(ReactionType type)
    {
        switch (type)
        {
            case ReactionType.RainbowBoost:
                StartRainbowBoost();
                yield return Wait.Seconds(2.5f);
                break;
            case ReactionType.Accelerate:
                StartAcceleration();
                yield return Wait.Seconds(3.3f);
                break;
            default:
                StartFart();
                yield return Wait.Seconds(2.5f);
                car.fartParticle.Stop();
                break;
        }
    }

    void StartRainbowBoost()
    {
        Sound.RaiseEvent("RainbowBoost", car.Transform);
        car.rainbowBoost.Play(growSeconds: 1, holdSeconds: 1, shrinkSeconds: 1.4f);
        car.Transform.PunchPosition(Vector3.UnitX, seconds: 2, vibrato: 0);
        car.Driver.Impressed();
    }

    void StartAcceleration()
    {
        car.anim.Accelerate();
        car.Transform.PunchPosition(4 * Vector3.UnitX, seconds: 2.8f, vibrato: 0, elasticity: .1f);
        car.Driver.WaveAtCamera(.5f);
    }

    void StartFart()
    {
        car.anim.Fart();
        car.fartParticle.Play();
        car.Transform.PunchPosition(Vector3.UnitX, seconds: 2, vibrato: 0);
        car.Driver.LookAtCamera(3);
        car.Driver.Laugh();
    }
}
