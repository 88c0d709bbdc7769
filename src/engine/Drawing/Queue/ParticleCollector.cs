namespace Toybox;

/// <summary>Adds particles with a 3D model, such as confetti, to the render queue.</summary>
sealed class ParticleCollector(RenderQueue queue)
{
    // Particles are small and numerous, so they all have the same level of detail and cast no shadows.

    /// <summary>Adds all particles of a particle system.</summary>
    public void Add(ParticleSystem system, Model model, Bounds bounds, in ViewDetail view)
    {
        var particleBounds = bounds with { Max = bounds.Min + new Vector3(system.TypicalSize * system.Transform.UnitScale) };
        var mesh = model[view.LevelsFor(particleBounds).Level];
        var detail = view.For(bounds);
        float opacity = system.Surface.Opacity;
        foreach (ref readonly var particle in system.Particles)
        {
            if (ParticleModelInstance.Create(system, particle) is not { } instance) continue;
            var (toWorld, colour) = instance;
            if (system.IsTransparent)
            {
                MeshInstance transparentMesh = new(toWorld, colour.LinearRgb, colour.Alpha * opacity);
                queue.AddTransparent(system, mesh, transparentMesh, InstanceMaterial.Default, detail.Depth);
            }
            else queue[detail.Shader].Add(mesh, new(toWorld, colour.LinearRgb), detail.Depth);
        }
    }
}
