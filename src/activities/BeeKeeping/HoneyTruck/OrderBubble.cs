using Toybox.Toys.Thoughts;

namespace Mobbi.BeeKeeping;

/// <summary>Builds the speech bubble in which the truck shows how many jars it needs.</summary>
static class OrderBubble
{
    /// <summary>Adds the speech bubble for the truck's order, with enough jar icons for the largest order.</summary>
    public static void AddTo(HoneyTruckScene scene, TruckMovement truck)
    {
        var bubble = scene.Add("Order", new(2.2f, 2.95f, .2f)).AddSpeechBubble<PictureBubble>(width: 3.3f);
        truck.speechBubble = bubble;
        bubble.Content.LocalScale = new(.74f);
        bubble.Tapped += () => Sound.Play("bubble_pop", bubble.Transform);
        var picture = new Portrait(Toy.Jar(Palette.Honey, Palette.Poppy)) { Yaw = 0 }.CreateTexture();
        // Size of a jar icon in the speech bubble, in units. Small enough for three rows.
        Vector2 iconSize = new(1.85f);
        for (int i = 0; i < JarOrder.MaxOrder; i++)
        {
            var icon = bubble.Content.Object.AddChild("Wanted jar").AddRenderer(picture, iconSize, PictureBubble.SortingOrder + 3);
            icon.Object.IsActive = false;
            truck.honeyJarSprite.Add(icon);
        }
    }
}
