namespace Mobbi;

/// <summary>
/// Lets the scenery scroll by without end while its sub-scene is shown: each layer is a ring of three tiles, and nearer ones are faster.
/// </summary>
public class ParallaxingController : Component
{
    const float DistantHeight = 5;

    IActiveSceneCheck? activeSceneCheck;
    (ParallaxingElement[] Tiles, float Speed)[] layers = [];

    /// <summary>Where the scenery goes.</summary>
    public enum Direction { Left, Right, Null }

    public Direction direction;

    /// <summary>Knows whether its sub-scene is shown.</summary>
    public Component? activeSceneCheckObject;

    /// <summary>
    /// Multiplies the speed of all layers, and turns them round below zero. Without, <see cref="ParallaxingSpeed"/> does.
    /// </summary>
    public float? ownSpeed;

    public Elements elements = new();

    /// <summary>While its sub-scene is shown.</summary>
    protected virtual bool IsScrolling => activeSceneCheck is { IsActiveScene: true };

    /// <summary>For each layer what it hangs on, and its three tiles from left to right.</summary>
    public sealed class Elements
    {
        /// <summary>Units a second for each unit that a layer is nearer than the deepest place.</summary>
        public float GeneralParallaxMultiplier = .06f;

        public float ElementSpriteWidth = 15;
        public float MaxZDepth = 30;

        public Transform? DistantBackgroundLayer;
        public Transform? BackgroundLayer;
        public Transform? MidgroundLayer;
        public Transform? StageMidgroundLayer;
        public Transform? ForegroundLayer;

        public ParallaxingElement[] DistantBackgroundElements = [];
        public ParallaxingElement[] BackgroundElements = [];
        public ParallaxingElement[] MidgroundElements = [];
        public ParallaxingElement[] StageMidgroundElements = [];
        public ParallaxingElement[] ForegroundElements = [];
    }

    /// <summary>Units a second.</summary>
    public float SetParallaxingSpeed(Transform? layer)
    {
        if (direction == Direction.Null || layer is null) return 0;
        float speed = (elements.MaxZDepth - layer.LocalPosition.Z) * elements.GeneralParallaxMultiplier;
        return direction == Direction.Left ? -speed : speed;
    }

    public void SetSpeed(float speed) => ownSpeed = speed;

    public void MoveElements(ParallaxingElement[] elements, float speed) =>
        ScrollingTiles.Move(elements, Time.Delta * speed * (ownSpeed ?? ParallaxingSpeed.SceneMultiplier));

    /// <summary>Tiles that have gone too far join the other end of their ring.</summary>
    public void RepositionElements(ParallaxingElement[] elements) => ScrollingTiles.Wrap(elements, this.elements.ElementSpriteWidth);

    public void ShowRandomElements(Transform[] randomElements) => ParallaxingElement.Redraw(randomElements);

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
        for (int i = 0; i < elements.DistantBackgroundElements.Length; i++)
        {
            var tile = elements.DistantBackgroundElements[i];
            tile.Transform.LocalPosition = new((i - 1.5f) * width, 0, 0);
            // It only measures the tile; what is seen hangs on it.
            if (tile.Get<SpriteRenderer>() is not { } measure) continue;
            measure.Size = new(width, DistantHeight);
            measure.IsEnabled = false;
        }
    }

    protected override void OnUpdate()
    {
        if (!IsScrolling) return;
        foreach (var (tiles, speed) in layers) MoveElements(tiles, speed);
    }

    protected override void OnLateUpdate()
    {
        if (!IsScrolling) return;
        foreach (var (tiles, _) in layers) RepositionElements(tiles);
    }
}
