namespace Mobbi.MarketFair;

/// <summary>Creates the 3D models for the slices of a vegetable.</summary>
static class SliceDrawing
{
    // Texture coordinates far from the printed face.
    static readonly Vector2 outsideFace = new(-9);

    /// <summary>Adds a slice to a mesh, without the vegetable's face.</summary>
    public static void Draw(MeshBuilder mesh, Vegetable.Slice slice)
    {
        var vegetable = slice.Owner;
        float height = vegetable.SliceHeight;
        int steps = mesh.GetStepCount(7, min: 3);
        var side = Enumerable.Range(0, steps + 1).Select(i => new Vector2(slice.GetRadius(i / (float)steps), height * i / steps));
        mesh.SetPaint(GetSkinColour(slice).WithGloss(.55f))
            .AddRevolved(mesh.GetStepCount(36, min: 14), edgeRadius: .05f, [new(0, 0), .. side, new(0, height)]);
        if (slice.Index > 0) DrawCutSurface(mesh, vegetable, -.01f, slice.GetRadius(0));
        if (!slice.IsTop) DrawTop(mesh, slice);
        vegetable.DrawDetails?.Invoke(mesh, slice);
    }

    static Colour GetSkinColour(Vegetable.Slice slice)
    {
        var vegetable = slice.Owner;
        return slice.Index == 0 ? vegetable.LowestSliceColour ?? vegetable.SkinColour : vegetable.SkinColour;
    }

    // Adds the upper cut surface of a slice, with a peg for the next slice.
    static void DrawTop(MeshBuilder mesh, Vegetable.Slice slice)
    {
        const float PegRadius = .3f;
        const float PegHeight = .16f;
        var vegetable = slice.Owner;
        DrawCutSurface(mesh, vegetable, vegetable.SliceHeight - .02f, slice.TopRadius);
        mesh.SetPaint(vegetable.FleshColour.Mix(Palette.Milk, .25f));
        mesh.AddRevolved(new(0, vegetable.SliceHeight, 0), segments: 16, edgeRadius: .05f, new(0, 0), new(PegRadius, 0),
            new(PegRadius, PegHeight), new(0, PegHeight));
    }

    static void DrawCutSurface(MeshBuilder mesh, Vegetable vegetable, float y, float radius)
    {
        using (mesh.PushTransform(0, y, 0))
            mesh.SetPaint(vegetable.FleshColour).AddCylinder(radius * .9f, height: .03f, edgeRadius: .01f, mesh.GetStepCount(30, min: 12));
    }

    /// <summary>
    /// Creates the slice with the vegetable's face printed on its skin. The face is about as high as the slice, but smaller and lower on a
    /// vegetable with only two slices, to stay clear of the narrow end.
    /// </summary>
    public static RiggedModel CreateFaceSlice(Vegetable vegetable)
    {
        var model = new RiggedModel { UnitSize = 1 };
        model.AddBone(Joint.Head, Joint.Root, default);
        var slice = vegetable.SliceModels[vegetable.FaceSliceIndex];
        model.AddPart(Joint.Head, slice);
        bool hasNarrowEnd = vegetable.SliceCount == 2;
        float size = vegetable.SliceHeight * (hasNarrowEnd ? 1.05f : 1.28f);
        float centreY = vegetable.SliceHeight * (hasNarrowEnd ? .4f : .5f);
        float width = vegetable.GetMaxRadius(vegetable.FaceSliceIndex);
        model.PrintedFace = new(slice.CutFront(GetTextureCoordinates), FaceSheet.Open, FaceSheet.Shut);
        return model;

        Vector2 GetTextureCoordinates(Vector3 point)
        {
            // Only the side of the slice is textured, not its top and underside.
            bool isInside = new Vector2(point.X, point.Z).Length() < .5f * width;
            if (isInside) return outsideFace;
            return new(.5f - MathF.Atan2(point.X, point.Z) * width / size, .56f - (point.Y - centreY) / size);
        }
    }
}
