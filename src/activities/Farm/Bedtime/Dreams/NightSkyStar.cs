using static Mobbi.Farm.TimeForBedSceneController;

namespace Mobbi.Farm;

/// <summary>Star in the sky that the player has earned. Rocks slowly, and shrinks briefly when tapped.</summary>
public sealed class NightSkyStar : Component, IPointerClick
{
    const float StarSize = .2f;
    const float FlightSeconds = .6f;
    const float FlightHeight = 1.5f;

    /// <summary>Particle system for the star's trail while the stars dance in a ring.</summary>
    public ParticleSystem celebrationParticle = null!;

    Coroutine? resizing;
    double appearanceTime;
    bool isLeaving;

    public void Appear(Vector3 position)
    {
        Object.IsActive = true;
        Transform.Position = position;
        Transform.LocalScale = new(StarSize);
        ToggleParticles(0, state: false);
        appearanceTime = Time.Now;
        isLeaving = false;
    }

    public void Disappear()
    {
        isLeaving = true;
        ToggleParticles(0, state: false);
        AnimateSize(.6f, t => StarSize * (1 - Easing.Back.In(t)), () => Object.IsActive = false);
    }

    /// <summary>Turns the star's trail on or off.</summary>
    /// <param name="emissionRate">Emission rate of the trail, in particles per unit of distance.</param>
    public void ToggleParticles(float emissionRate, bool state)
    {
        celebrationParticle.RateOverDistance = emissionRate;
        celebrationParticle.Object.IsActive = state;
    }

    /// <summary>Coroutine that makes the star fly to its position in the ring of dancing stars, and then follow it.</summary>
    /// <param name="targetPosition">Moving position of the star in the ring.</param>
    public IEnumerator<Wait> StarTransitionToCelebrationPosition(Transform targetPosition)
    {
        TimeForBedSceneController.Instance.PlaySFX(AudioSFX.Star_Transition);
        var start = Transform.Position;
        float t = 0;
        // After the flight, the star keeps following the position until the coroutine is stopped.
        while (true)
        {
            Transform.Position = Vector3.Lerp(start, targetPosition.Position, t).Add(y: FlightHeight * MathF.Sin(MathF.PI * t));
            yield return Wait.NextFrame;
            t = MathF.Min(t + Time.Delta / FlightSeconds, 1);
        }
    }

    public void CallStarTapped()
    {
        if (!isLeaving) AnimateSize(.3f, t => StarSize - .05f * MathF.Sin(MathF.PI * t));
    }

    void IPointerClick.OnPointerClick(PointerEvent pointer) => CallStarTapped();

    protected override void OnUpdate()
    {
        const float SwayDegrees = 5;
        const float SwaySeconds = 8;
        float elapsed = (float)(Time.Now - appearanceTime);
        Transform.LocalEulerAngles = new(0, 0, SwayDegrees * MathF.Sin(MathF.Tau * elapsed / SwaySeconds));
    }

    void AnimateSize(float seconds, Func<float, float> size, Action? onComplete = null)
    {
        TimeForBedSceneController.Instance.PlaySFX(AudioSFX.Star_Twinkle);
        Over(ref resizing, seconds, t => Transform.LocalScale = new(size(t)), onComplete);
    }
}
