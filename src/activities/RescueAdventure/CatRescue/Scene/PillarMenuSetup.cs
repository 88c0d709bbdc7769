namespace Mobbi.RescueAdventure;

/// <summary>Adds the cloud menu, from which the player drags pillars.</summary>
static class PillarMenuSetup
{
    /// <summary>Adds the cloud-shaped pillar menu at the top of the screen.</summary>
    public static CloudMenuController AddPillarMenu(this SubScene scene)
    {
        // The canvas is in front of the tree, but behind the pillars that the player drags out of the cloud.
        var canvas = scene.AddCanvas("Cloud menu", new(1280, 720), distance: 8.8f);
        var cloud = canvas.Rect.AddChild("Cloud", new(620, 214), new(-170, -4), new(.5f, 1));
        cloud.Add<UiImage>(static image => image.Texture = CloudPicture.Picture);
        return cloud.Add<CloudMenuController>(menu =>
        {
            menu.contentRect = cloud.AddChild("Pillars", new(580, 170), new(0, 2));
            menu.tierIconsVariants = PillarIcons.Render();
            menu.iconSize = new(104, 187.2f);
            menu.spacing = 108;
            menu.wobbleControllerChangingMenu = canvas.Add<WobbleControllerChangingMenu>(wobble =>
            {
                wobble.aSource = canvas.Add<SoundSource>();
                wobble.promptClip = scene.FindSound("brick_prompt");
            });
        });
    }
}
