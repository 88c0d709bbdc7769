namespace Mobbi.FoodFun;

/// <summary>The idle prompt of the cakes on the wheel and of the ingredients on the panel.</summary>
static class Wobbles
{
    /// <summary>Neighbours swing opposite ways and come to rest; the more they are, the faster.</summary>
    public static IEnumerator<Wait> WobbleInTurn(Transform[] things)
    {
        yield return Wait.Over(.95f, progress =>
        {
            float swing = (1 - progress) * MathF.Sin(2 * things.Length * .95f * progress) * 45;
            for (int i = 0; i < things.Length; i++) things[i].Angles = things[i].Angles.With(z: i % 2 == 0 ? swing : -swing);
        });
    }
}
