namespace Toybox.Engine.Tests;

public sealed class EmissionShapeTests
{
    public EmissionShapeTests() => World.Start();

    [Fact]
    public void Moving_system_emits_particles_along_its_path()
    {
        var wake = TestParticles.Create(system =>
        {
            system.Rate = 0;
            system.RateOverDistance = 5;
        });
        World.Step();

        wake.Transform.Position = new(4, 0, 0);
        World.Step();

        Assert.Equal(20, wake.Count);
        Assert.True(wake.Particles[0].Position.X < 1);
    }

    [Fact]
    public void Mesh_emits_in_proportion_to_the_area_of_its_triangles()
    {
        // The mesh consists of a large triangle and a triangle with a ninth of its area.
        var shape = new SceneObject(name: "Shape").Add<MeshRenderer>();
        shape.Mesh.Vertices.AddRange([new(0, 0, 0), new(0, 3, 0), new(3, 0, 0), new(10, 0, 0), new(10, 1, 0), new(11, 0, 0)]);
        shape.Mesh.Triangles.AddRange([0, 1, 2, 3, 4, 5]);
        shape.Mesh.ApplyChanges();
        var system = TestParticles.Create(system =>
        {
            system.Shape = EmissionShape.Surface(shape);
            system.Speed = 0;
            system.Rate = 0;
        });

        system.Emit(1000);

        int fromSmallTriangle = system.Particles.ToArray().Count(static particle => particle.Position.X > 5);
        Assert.InRange(fromSmallTriangle, 70, 130);
    }
}
