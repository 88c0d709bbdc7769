namespace Mobbi.PlayHouse;

/// <summary>Emits frost flakes from the camera-facing side of frozen food.</summary>
sealed class Frost : Component
{
    const int MaxAttempts = 300;

    /// <summary>Distance from the surface of the food at which flakes spawn, in units.</summary>
    public float offset = .25f;

    /// <summary>Emission rate, in flakes per second.</summary>
    public float rate = 3;

    public ModelRenderer modelRenderer = null!;

    /// <summary>Particle system for the frost flakes.</summary>
    public ParticleSystem flakes = null!;

    Coroutine? frosting;

    public void Freeze() => Restart(ref frosting, GrowFrost());

    IEnumerator<Wait> GrowFrost()
    {
        while (true)
        {
            var point = GetRandomVisiblePoint();
            var toCamera = (Camera.GetCameraOf(this).Transform.Position - point).Normalized();
            flakes.Transform.Position = point + toCamera * offset;
            flakes.Emit(1);
            yield return Wait.Seconds(1 / rate);
        }
    }

    /// <summary>Returns the world-space position of a random vertex on the camera-facing side of the food.</summary>
    Vector3 GetRandomVisiblePoint()
    {
        var vertices = modelRenderer.Model![DetailLevel.Far].Vertices;
        var vertex = GameRandom.Pick(vertices);
        for (int attempt = 0; attempt < MaxAttempts; attempt++)
        {
            bool isFacingCamera = modelRenderer.Transform.DirectionToWorld(vertex.Normal).Z <= 0;
            if (isFacingCamera) break;
            vertex = GameRandom.Pick(vertices);
        }
        return modelRenderer.Transform.PointToWorld(vertex.Position);
    }

    public void Unfreeze() => frosting?.Stop();
}
