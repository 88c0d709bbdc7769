namespace Mobbi.FoodFun;

/// <summary>Wobble animation that prompts an idle player to choose a cake or an ingredient.</summary>
static class WobbleAnimation
{
    const float Duration = .95f;
    const float MaxAngle = 45;

    /// <summary>
    /// Swings objects until they come to rest, with neighbours swinging in opposite directions. The more objects there are, the faster they
    /// swing.
    /// </summary>
    public static IEnumerator<Wait> WobbleInTurn(Transform[] objects)
    {
        yield return Wait.Over(Duration, progress =>
        {
            float swing = (1 - progress) * MathF.Sin(2 * objects.Length * Duration * progress) * MaxAngle;
            for (int i = 0; i < objects.Length; i++)
                objects[i].EulerAngles = objects[i].EulerAngles.With(z: i % 2 == 0 ? swing : -swing);
        });
    }
}
