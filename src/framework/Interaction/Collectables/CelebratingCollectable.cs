namespace Mobbi;

/// <summary>
/// Animates a single collectable during the celebration of a complete row: it flies out of its slot, follows a moving point and disappears
/// at the end.
/// </summary>
sealed class CelebratingCollectable(CollectableObject owner, int index)
{
    /// <summary>Duration of the collectable's flight out of its slot, in seconds.</summary>
    const float FlightSeconds = .5f;

    const float DisappearSeconds = .6f;

    /// <summary>Duration of the scale-up animation when the collectable reappears in its slot, in seconds.</summary>
    const float ReturnSeconds = .3f;

    /// <summary>Emission rate of the collectable's particles during the celebration, in particles per second.</summary>
    const float ParticleRate = 2;

    readonly Transform transform = owner.collectables.CollectedObjects[index];
    readonly ParticleSystem particles = owner.collectables.CollectedObjectsParticles[index];

    public void Follow(Transform point) => transform.Position = point.Position;

    /// <summary>Moves the collectable to a position while scaling it, and waits until it has arrived.</summary>
    public Wait FlyTo(Vector3 endPosition, float endScale)
    {
        particles.Object.IsActive = true;
        particles.Rate = ParticleRate;
        Vector3 startPosition = transform.Position;
        Vector3 startScale = transform.LocalScale;
        return Wait.Over(FlightSeconds, progress =>
        {
            transform.Position = Vector3.Lerp(startPosition, endPosition, progress);
            transform.LocalScale = Vector3.Lerp(startScale, new(endScale), progress);
        });
    }

    /// <summary>Shrinks the collectable and waits until it has disappeared.</summary>
    public Wait CollectableDisappear()
    {
        particles.Rate = 0;
        owner.RaiseDisappearance();
        var sizeOverTime = owner.collectables.DisappearCurve;
        float startScale = transform.LocalScale.X;
        return Wait.Over(DisappearSeconds, progress => transform.LocalScale = new(startScale * sizeOverTime.Evaluate(progress)));
    }

    /// <summary>Makes the collectable reappear in its slot with a scale-up animation, which may outlast the celebration.</summary>
    public void CollectableRemain()
    {
        transform.LocalPosition = default;
        transform.LocalRotation = Quaternion.Identity;
        transform.Object.IsActive = true;
        owner.Over(ReturnSeconds, progress => transform.LocalScale = new(progress));
    }
}
