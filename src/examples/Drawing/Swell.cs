namespace Toybox.Examples;

/// <summary>Writes the shape of rolling water anew in every frame.</summary>
public sealed class Swell : Component
{
    const int Parts = 40;
    const float Wide = 5, High = 2.2f;

    protected override void OnStarted()
    {
        var mesh = this.Get<MeshRenderer>()!.Mesh;
        for (int i = 0; i <= Parts; i++)
        {
            float x = (i / (float)Parts - .5f) * Wide;
            mesh.Points.AddRange([new(x, High, 0), new(x, 0, 0)]);
            mesh.Spots.AddRange([new(.5f, 1), new(.5f, 0)]);
            if (i > 0) mesh.Triangles.AddRange([2 * i - 2, 2 * i, 2 * i - 1, 2 * i, 2 * i + 1, 2 * i - 1]);
        }
        OnUpdate();
    }

    protected override void OnUpdate()
    {
        var mesh = this.Get<MeshRenderer>()!.Mesh;
        float now = (float)Time.Now;
        for (int i = 0; i < mesh.Points.Count; i += 2)
            mesh.Points[i] = mesh.Points[i] with { Y = High + .16f * MathF.Sin(i * .16f + now * 2) + .07f * MathF.Sin(i * .37f - now * 3) };
        mesh.Changed();
    }
}
