namespace Mobbi.DoctorDoctor;

/// <summary>Foam that covers the patient's hands while the player washes them.</summary>
sealed class HandFoam(HandwashingController controller)
{
    Coroutine? foaming;

    UiRect Foam => controller.soapBubbleBackgroundGroup;

    /// <summary>Shows the foam once the player rubs the hands together, and then makes it pulsate.</summary>
    public void Appear() => controller.Restart(ref foaming, Grow());

    /// <summary>Shrinks the foam until it disappears.</summary>
    public void Shrink()
    {
        controller.bubbleParticleSystem.Rate = 0;
        controller.Restart(ref foaming, Foam.Grow(from: Foam.GetScale(), to: .4f, arc: .15f, seconds: 1.5f, () => Foam.SetShown(false)));
    }

    /// <summary>Hides the foam immediately.</summary>
    public void Hide()
    {
        foaming?.Stop();
        controller.bubbleParticleSystem.Rate = 0;
        Foam.SetShown(false);
    }

    IEnumerator<Wait> Grow()
    {
        yield return Wait.Until(() => controller.IsRubbingState);
        Foam.SetShown(true);
        controller.bubbleParticleSystem.Rate = 8;
        yield return Wait.Over(1, t => Foam.SetScale(ArcTween.Lerp(0, 1, .15f, t)));
        yield return Wait.For(Pulse());
    }

    /// <summary>Endless coroutine that makes the foam pulsate, faster and more strongly while the hands are rubbed together.</summary>
    IEnumerator<Wait> Pulse()
    {
        float cycles = 0;
        while (true)
        {
            float amplitude = controller.IsRubbingState ? .2f : .1f;
            Foam.SetScale(1 + amplitude * MathF.Sin(MathF.Tau * cycles));
            yield return Wait.NextFrame;
            float frequency = controller.IsRubbingState ? .8f : .4f;
            cycles += frequency * Time.Delta;
        }
    }
}
