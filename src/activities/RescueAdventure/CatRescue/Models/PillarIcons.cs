namespace Mobbi.RescueAdventure;

/// <summary>Icons of the pillars in the cloud menu, centred and all at the same scale.</summary>
static class PillarIcons
{
    /// <summary>Height of the area shown in each icon, in units.</summary>
    const float FrameHeight = 2.72f;

    /// <summary>Renders an icon of each pillar, indexed by height minus 1, then by colour.</summary>
    public static Texture[,] Render()
    {
        var colours = PillarModels.Colours;
        var icons = new Texture[PillarModels.MaxHeight, colours.Count];
        for (int height = 1; height <= PillarModels.MaxHeight; height++)
            for (int colourIndex = 0; colourIndex < colours.Count; colourIndex++)
                icons[height - 1, colourIndex] = Render(height, colours[colourIndex]);
        return icons;
    }

    static Texture Render(int height, Colour colour)
    {
        Vector2 centre = new(0, .09f + height * Grid.LayerHeight / 2);
        return new Portrait
        {
            Width = 160,
            Height = 288,
            Yaw = 24,
            Pitch = 14,
            Crop = (centre, FrameHeight),
            Customise = sceneObject => sceneObject.AddChild("Pillar").WithModel(PillarModels.Get(height)!, colour),
        }.CreateTexture();
    }
}
