namespace Toybox;

/// <summary>Adds visible rigged models and their decals to the render queue.</summary>
sealed class RigCollector(RenderQueue queue)
{
    /// <summary>Adds a rigged model in its current pose.</summary>
    public void Add(RiggedModelRenderer renderer, PosedRig pose, in ObjectDetail detail)
    {
        ref readonly var surface = ref renderer.Surface;
        float opacity = surface.Opacity * (surface.Tint?.Alpha ?? 1);
        if (opacity <= 0) return;
        AddParts(renderer, pose, opacity, detail);
        AddDecals(renderer, pose, opacity, detail.Levels.DominantLevel);
    }

    void AddParts(RiggedModelRenderer renderer, PosedRig pose, float opacity, in ObjectDetail detail)
    {
        ref readonly var surface = ref renderer.Surface;
        var tint = surface.Tint?.LinearRgb ?? Vector3.One;
        var parts = renderer.RiggedModel.Parts;
        for (int i = 0; i < parts.Count; i++)
        {
            var placed = pose.Place(parts[i]);
            var colour = renderer.Colours[i].LinearRgb * tint;
            var material = GetMaterial(parts[i], surface);
            if (opacity < 1)
            {
                var mesh = placed.Model[detail.Levels.DominantLevel];
                queue.AddTransparent(renderer, mesh, new(placed.ToWorld, colour, opacity), material, detail.Depth);
            }
            else if (surface.HasInstanceMaterial) queue.AddWithMaterial(placed, colour, material, detail);
            else queue.AddOpaque(placed, colour, detail);
        }
    }

    // Eyes always remain clean.
    static InstanceMaterial GetMaterial(RiggedPart part, in Surface surface)
    {
        bool isEye = part.Joint is Joint.EyeLeft or Joint.EyeRight;
        return isEye ? surface.InstanceMaterial with { Dirt = default } : surface.InstanceMaterial;
    }

    void AddDecals(RiggedModelRenderer renderer, PosedRig pose, float opacity, DetailLevel level)
    {
        var rig = renderer.RiggedModel;
        foreach (var decal in rig.Decals) AddDecal(pose.Place(decal.Skin, decal.Joint), decal.Sheet, decal.Cell);
        if (rig.PrintedFace is { } face)
            AddDecal(pose.Place(face.Skin, Joint.Head), renderer.AreEyesShut ? face.EyesShut : face.EyesOpen, renderer.FaceIndex);

        void AddDecal(in PlacedModel skin, SpriteSheet sheet, int cell) =>
            queue.AddDecal(skin.Model[level], skin.ToWorld, sheet, sheet.GetCellArea(cell), renderer.Surface.InstanceMaterial, opacity);
    }
}
