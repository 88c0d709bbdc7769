namespace Mobbi.PlayHouse;

/// <summary>Lets flakes of frost fall from the side of a food that faces the viewer.</summary>
sealed class Frost : Component
{
    const int MaxAttempts = 301;

    /// <summary>How far before the food a flake begins.</summary>
    public float offset = .25f;

    /// <summary>Flakes a second.</summary>
    public float rate = 3;

    public ModelRenderer look = null!;

    /// <summary>Emits one flake where it is put, and none by itself.</summary>
    public ParticleSystem flakes = null!;

    Coroutine? frosting;

    public void Freeze() => Restart(ref frosting, GrowFrost());

    public void Unfreeze() => frosting?.Stop();

    IEnumerator<Wait> GrowFrost()
    {
        while (true)
        {
            var point = RandomPointInFront();
            flakes.Transform.Position = point + (Camera.For(this).Transform.Position - point).Normalized() * offset;
            flakes.Emit(1);
            yield return Wait.Seconds(1 / rate);
        }
    }

    Vector3 RandomPointInFront()
    {
        var vertices = look.Model![DetailLevel.Far].Vertices;
        var vertex = Chance.Pick(vertices);
        for (int i = 1; i < MaxAttempts && look.Transform.DirectionToWorld(vertex.Normal).Z > 0; i++) vertex = Chance.Pick(vertices);
        return look.Transform.PointToWorld(vertex.Position);
    }
}
