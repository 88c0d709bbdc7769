namespace Mobbi.DoctorDoctor;

/// <summary>Extension methods that add the soap dispenser, the towel and the soap bubbles to the hand-washing check.</summary>
static class HandwashingToolSetup
{
    /// <summary>Adds the soap dispenser, which the player drags over the hands.</summary>
    public static void AddSoap(this HandwashingController controller, UiRect parent, Texture bottle)
    {
        var rimLayer = parent.AddChild("Falling rims");
        var sudsLayer = parent.AddChild("Falling suds");
        var (soap, bottleRect) = controller.AddTool<HandwashingSoap>(parent, "Soap", bottle, size: 400, new(-20, 290));
        controller.handwashingSoap = soap;
        soap.soapAnimator = controller.Object.AddChild("Squeezing").AddCanvasAnimator(CheckupAnimators.Soap);
        bottleRect.FollowJoint(soap.soapAnimator);
        soap.pumpSpoutPosition = bottleRect.AddChild("Spout", position: new(-85, 130));
        soap.dispenserBlueLayer = rimLayer;
        soap.dispenserWhiteLayer = sudsLayer;
        soap.soapBubblePrefab = controller.AddBubble(rimLayer, size: 46, position: default);
    }

    /// <summary>Adds a draggable tool, and returns it with its image.</summary>
    public static (T Tool, UiRect Image) AddTool<T>(this HandwashingController controller, UiRect parent, string name, Texture texture,
        float size, Vector2 position)
        where T : HandwashingTool, new()
    {
        var tool = parent.AddChild(name, new(size), position).Add<T>();
        tool.handwashingController = controller;
        tool.centerPosition = position;
        var image = tool.Require<UiRect>().AddImage("Look", texture, new(size));
        return (tool, image.Rect);
    }

    /// <summary>Adds an initially hidden soap bubble.</summary>
    public static HandwashingSoapBubble AddBubble(this HandwashingController controller, UiRect parent, float size, Vector2 position)
    {
        var rect = parent.AddChild("Bubble", position: position);
        var bubble = rect.Add<HandwashingSoapBubble>();
        bubble.handwashingController = controller;
        bubble.blueBubble = rect.AddPicture("Rim", HandwashingArt.Rim, new(size)).Rect;
        bubble.whiteBubble = rect.AddPicture("Suds", HandwashingArt.Suds, new(size)).Rect;
        rect.SetShown(false);
        return bubble;
    }
}
