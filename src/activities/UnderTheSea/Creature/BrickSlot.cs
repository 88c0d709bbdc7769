namespace Mobbi.UnderTheSea;

/// <summary>Creates a slot on the shelf, with a picture of the brick that the player can drag out of it.</summary>
static class BrickSlot
{
    static readonly Vector2 size = new(84, 108);

    /// <summary>Adds a slot for a brick to the shelf.</summary>
    /// <param name="x">Distance from the left end of the shelf to the centre of the slot, in canvas units.</param>
    public static BrickUIElement AddTo(UiRect content, SubScene scene, (BrickShape Shape, Colour Colour) brick, float x)
    {
        var slot = content.AddChild($"{brick.Shape.Name} button", size, new(x, 0), new(0, .5f));
        slot.Pivot = new(.5f);
        slot.Add<UiImage>().Colour = RgbaColour.Clear;
        AddPicture(slot.Object, brick.Shape, brick.Colour);

        var element = slot.Add<BrickUIElement>();
        element.dropSound = SeaSounds.Book["blub"];
        // The brick plays its own sound when it is picked up.
        element.pullSound = "";
        element.brickPrefab = SeaBricks.Add(scene, brick.Shape, brick.Colour).Object;
        element.brickPrefab.IsActive = false;
        slot.Add<UiButton>().Clicked += element.OnTap;
        return element;
    }

    /// <summary>Adds a 3D model of a brick to its slot, scaled to fit.</summary>
    static void AddPicture(SceneObject slot, BrickShape shape, Colour colour)
    {
        const float MaxWidth = 72;
        const float MaxHeight = 74;
        const float MaxScale = 42;
        // Distance by which the picture is below the middle of its slot, and in front of it.
        const float Drop = 18, FrontDistance = 42;
        float scale = MathF.Min(MathF.Min(MaxWidth / shape.Size.X, MaxHeight / shape.Size.Y), MaxScale);
        var picture = slot.AddChild("Look", new(0, -shape.Size.Y * scale / 2 - Drop, -FrontDistance), new(-18, 0, 0), scale);
        picture.AddRenderer(shape.Model, RenderRole.Backdrop).Colour = colour;
        if (shape == CreatureBricks.Eye) BrickEye.AddTo(picture);
    }
}
