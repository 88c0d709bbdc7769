namespace Mobbi.SpaceExplorers;

/// <summary>Something light that rises from a geyser, and pops when a finger gets it.</summary>
public sealed class SpaceBubble : Component, IPointerDown
{
    public enum EmissionType { Bubble, Dust, Fart }

    const float SpawnHalfWidth = .5f;
    const float PopTime = .12f;

    public EmissionType emissionType;

    Vector3 size;
    bool isDying;

    void IPointerDown.OnPointerDown(PointerEvent pointer) => Die();

    protected override void OnStarted()
    {
        size = Transform.LocalScale * Chance.Range(.55f, 1.1f);
        Transform.LocalPosition += new Vector3(Chance.Range(-SpawnHalfWidth, SpawnHalfWidth), 0, 0);
        if (emissionType != EmissionType.Bubble) Transform.Rotate(z: Chance.Range(0, 360f));
        Run(Rise());
    }

    protected override void OnDisabled() => Object.Destroy();

    IEnumerator<Wait> Rise()
    {
        float lifetime = Chance.Range(1.6f, 4f);
        float height = Chance.Range(1, 3f);
        float sway = Chance.Range(-1f, 1);
        var start = Transform.LocalPosition;
        yield return Over(lifetime, progress =>
        {
            float up = Easing.Quadratic.Out(progress);
            Transform.LocalPosition = start + new Vector3(.25f * MathF.Sin(4 * progress + sway), height * up, 0);
            // Dust shrinks again, bubbles grow until they pop.
            float full = emissionType == EmissionType.Dust ? Curves.Keys(progress, 0, .3f, .2f, 1, .45f, 1, 1, 0)
                : Curves.Keys(progress, 0, 0, .3f, 1);
            Transform.LocalScale = size * full;
        });
        Die();
    }

    void Die()
    {
        if (isDying) return;
        isDying = true;
        if (emissionType == EmissionType.Bubble) Sound.Fire("Bubble_Spawn", Transform);
        var last = Transform.LocalScale;
        Over(PopTime, progress => Transform.LocalScale = last * (1 + .5f * progress), Object.Destroy);
    }
}
