namespace Mobbi.PlayHouse;

/// <summary>Component that emits flakes of frost from the side of frozen food that faces the camera.</summary>
sealed class Frost : Component
{
    const int MaxAttempts = 300;

    /// <summary>Distance between the food and the start position of a flake, in units.</summary>
    public float offset = .25f;

    /// <summary>Emission rate of the frost, in flakes per second.</summary>
    public float rate = 3;

    public ModelRenderer modelRenderer = null!;

    /// <summary>Particle system for the flakes of frost.</summary>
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

    /// <summary>Returns a random vertex on the side of the food that faces the camera, in world space.</summary>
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
