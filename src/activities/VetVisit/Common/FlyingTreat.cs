namespace Mobbi.AtTheVet;

/// <summary>Animates a treat that flies from its box into a pet's mouth.</summary>
static class FlyingTreat
{
    /// <summary>
    /// Throws a treat from its box into a pet's mouth, which may be moving. The returned wait ends when the treat has arrived.
    /// </summary>
    /// <param name="seconds">Duration of the flight, in seconds.</param>
    /// <param name="template">Prefab for the treat.</param>
    public static Wait ThrowTreat(this Component box, SceneObject template, Transform mouth, float seconds) =>
        Wait.For(box.RunCoroutine(AnimateTreat(box, template, mouth, seconds)));

    static IEnumerator<Wait> AnimateTreat(Component box, SceneObject template, Transform mouth, float seconds)
    {
        const float ArcHeight = 2.2f, Spin = 540;
        var start = box.Transform.Position.Add(y: 1);
        var treat = template.Copy(position: start, isActive: true);
        try
        {
            float scale = treat.Transform.LocalScale.X;
            yield return Wait.Over(seconds, progress =>
            {
                treat.Transform.Position = Curves.GetThrowPosition(start, mouth.Position, ArcHeight, progress);
                treat.Transform.LocalScale = new(scale * (1 - .7f * progress * progress));
                treat.Transform.EulerAngles = new(0, 0, Spin * progress);
            }, asLongAs: () => mouth.IsAlive());
        }
        finally { treat.Destroy(); }
    }
}
