namespace Mobbi;

/// <summary>A tile that scrolls by. Each time it comes round, it shows other things.</summary>
public class ParallaxingElement : Component
{
    public Transform[] randomElements = [];

    public Transform[] RandomElements => randomElements;
}
