namespace Mobbi;

/// <summary>
/// Lets the scenery scroll by without end while its sub-scene is shown: each layer is a ring of three tiles, and nearer ones are faster.
/// </summary>
public class ParallaxingController : Component
{
    const float ChanceToShow = .65f, DistantHeight = 5;

    IActiveSceneCheck? activeSceneCheck;
    (ParallaxingElement[] Tiles, float Speed)[] layers = [];
    float minPoint = -15, maxPoint = 15;

    /// <summary>Where the scenery goes.</summary>
    public enum Direction { Left, Right, Null }

    public Direction direction;

    /// <summary>Knows whether its sub-scene is shown.</summary>
    public Component? activeSceneCheckObject;

    public Elements elements = new();

    /// <summary>For each layer what it hangs on, and its three tiles from left to right.</summary>
    public sealed class Elements
    {
        /// <summary>Units a second for each unit that a layer is nearer than the deepest place.</summary>
        public float GeneralParallaxMultiplier = .06f;

        public float ElementSpriteWidth = 15, MaxZDepth = 30;

        public Transform? DistantBackgroundLayer, BackgroundLayer, MidgroundLayer, StageMidgroundLayer, ForegroundLayer;

        public ParallaxingElement[] DistantBackgroundElements = [], BackgroundElements = [], MidgroundElements = [],
            StageMidgroundElements = [],
            ForegroundElements = [];
    }

    /// <summary>Units a second.</summary>
    public float SetParallaxingSpeed(Transform? layer)
    {
        if (direction == Direction.Null || layer is null) return 0;
        float speed = (elements.MaxZDepth - layer.LocalPosition.Z) * elements.GeneralParallaxMultiplier;
        return direction == Direction.Left ? -speed : speed;
    }

    public void MoveElements(ParallaxingElement[] elements, float speed)
    {
        float way = Time.Delta * speed * ParallaxingSpeed.SceneMultiplier;
        foreach (var tile in elements) tile.Transform.LocalPosition = tile.Transform.LocalPosition.Add(x: way);
    }

    /// <summary>Tiles that have gone too far join the other end of their ring.</summary>
    public void RepositionElements(ParallaxingElement[] elements)
    {
        for (int i = 0; i < elements.Length; i++)
        {
            float x = elements[i].Transform.LocalPosition.X, width = this.elements.ElementSpriteWidth;
            if (x >= minPoint && x <= maxPoint) continue;
            int side = x < minPoint ? -1 : 1;
            var neighbour = elements[Utils.Mod(i + side, elements.Length)].Transform;
            elements[i].Transform.LocalPosition = neighbour.LocalPosition.Add(x: -side * width);
            ShowRandomElements(elements[i].RandomElements);
        }
    }

    public void ShowRandomElements(Transform[] randomElements)
    {
        foreach (var thing in randomElements) thing.Object.IsActive = Chance.Share <= ChanceToShow;
    }

    protected override void OnCreated() => activeSceneCheck = activeSceneCheckObject as IActiveSceneCheck;

    protected override void OnStarted()
    {
        layers =
        [
            (elements.DistantBackgroundElements, SetParallaxingSpeed(elements.DistantBackgroundLayer)),
            (elements.BackgroundElements, SetParallaxingSpeed(elements.BackgroundLayer)),
            (elements.MidgroundElements, SetParallaxingSpeed(elements.MidgroundLayer)),
            (elements.StageMidgroundElements, SetParallaxingSpeed(elements.StageMidgroundLayer)),
            (elements.ForegroundElements, SetParallaxingSpeed(elements.ForegroundLayer)),
        ];
        float width = elements.ElementSpriteWidth;
        (minPoint, maxPoint) = (-1.5f * width, 1.5f * width);
        for (int i = 0; i < elements.DistantBackgroundElements.Length; i++)
        {
            var tile = elements.DistantBackgroundElements[i];
            tile.Transform.LocalPosition = new(minPoint + i * width, 0, 0);
            // It only measures the tile; what is seen hangs on it.
            if (tile.Get<SpriteRenderer>() is { } measure) (measure.Size, measure.IsEnabled) = (new(width, DistantHeight), false);
        }
    }

    protected override void OnUpdate()
    {
        if (activeSceneCheck is not { IsActiveScene: true }) return;
        foreach (var (tiles, speed) in layers) MoveElements(tiles, speed);
    }

    protected override void OnLateUpdate()
    {
        if (activeSceneCheck is not { IsActiveScene: true }) return;
        foreach (var (tiles, _) in layers) RepositionElements(tiles);
    }
}
