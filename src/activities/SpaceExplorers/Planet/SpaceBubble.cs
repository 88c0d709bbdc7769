namespace Mobbi.SpaceExplorers;

/// <summary>Bubble, dust puff or gas cloud that rises from a geyser and pops when touched.</summary>
public sealed class SpaceBubble : Component, IPointerDown
{
    public enum EmissionType { Bubble, Dust, Fart }

    const float SpawnHalfWidth = .5f;
    const float PopTime = .12f;

    public EmissionType emissionType;

    Vector3 fullScale;
    bool isDying;

    protected override void OnDisabled() => Object.Destroy();

    protected override void OnStarted()
    {
        fullScale = Transform.LocalScale * GameRandom.Range(.55f, 1.1f);
        Transform.LocalPosition += new Vector3(GameRandom.Range(-SpawnHalfWidth, SpawnHalfWidth), 0, 0);
        if (emissionType != EmissionType.Bubble) Transform.Rotate(z: GameRandom.Range(0, 360f));
        RunCoroutine(FloatUp());
    }

    IEnumerator<Wait> FloatUp()
    {
        float lifetime = GameRandom.Range(1.6f, 4f);
        float maxHeight = GameRandom.Range(1, 3f);
        float swayPhase = GameRandom.Range(-1f, 1);
        var start = Transform.LocalPosition;
        yield return Over(lifetime, progress =>
        {
            float sway = .25f * MathF.Sin(4 * progress + swayPhase);
            float height = maxHeight * Easing.Quadratic.Out(progress);
            Transform.LocalPosition = start + new Vector3(sway, height, 0);
            Transform.LocalScale = fullScale * GetRelativeSize(progress);
        });
        Die();
    }

    /// <summary>
    /// Returns the relative size over the normalised lifetime. Dust shrinks at the end, while bubbles and gas clouds grow to full size and
    /// then pop.
    /// </summary>
    /// <param name="progress">Normalised lifetime, from 0 to 1.</param>
    float GetRelativeSize(float progress) => emissionType == EmissionType.Dust
        ? Curves.InterpolateKeys(progress, (0, .3f), (.2f, 1), (.45f, 1), (1, 0))
        : Curves.InterpolateKeys(progress, (0, 0), (.3f, 1));

    void Die()
    {
        if (isDying) return;
        isDying = true;
        if (emissionType == EmissionType.Bubble) Sound.RaiseEvent("Bubble_Spawn", Transform);
        var lastScale = Transform.LocalScale;
        Over(PopTime, progress => Transform.LocalScale = lastScale * (1 + .5f * progress), Object.Destroy);
    }

    void IPointerDown.OnPointerDown(PointerEvent pointer) => Die();
}
