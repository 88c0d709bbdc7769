namespace Mobbi;

/// <summary>
/// Parallax scrolling with five layers of scenery, endless and faster in the foreground. Runs while its sub-scene is showing.
/// </summary>
public class ParallaxingController : Component
{
    /// <summary>Height of the tiles in the most distant layer, in units.</summary>
    const float DistantHeight = 5;

    public Direction direction;

    /// <summary>An <see cref="IActiveSceneCheck"/> that tells whether the sub-scene is showing.</summary>
    public Component? activeSceneCheckObject;

    public Elements elements = new();

    IActiveSceneCheck? activeSceneCheck;
    Layer[] layers = [];
    float? speedMultiplier;

    /// <summary>Scrolling direction of the scenery. <see cref="Direction.Null"/> for no movement.</summary>
    public enum Direction { Left, Right, Null }

    /// <summary>Whether the scenery is scrolling. By default, true while its sub-scene is showing.</summary>
    protected virtual bool IsScrolling => activeSceneCheck is { IsActiveScene: true };

    protected override void OnCreated() => activeSceneCheck = activeSceneCheckObject as IActiveSceneCheck;

    protected override void OnStarted()
    {
        layers =
        [
            CreateLayer(elements.DistantBackgroundLayer, elements.DistantBackgroundElements),
            CreateLayer(elements.BackgroundLayer, elements.BackgroundElements),
            CreateLayer(elements.MidgroundLayer, elements.MidgroundElements),
            CreateLayer(elements.StageMidgroundLayer, elements.StageMidgroundElements),
            CreateLayer(elements.ForegroundLayer, elements.ForegroundElements),
        ];
        PlaceDistantTiles();

        Layer CreateLayer(Transform? parent, ParallaxingElement[] tiles) => new(tiles, GetLayerSpeed(parent));
    }

    /// <summary>
    /// Returns the scrolling speed of a parallax layer by its z coordinate, in units per second. Does not set anything, despite its name.
    /// </summary>
    public float SetParallaxingSpeed(Transform? layer) => GetLayerSpeed(layer);

    float GetLayerSpeed(Transform? layer)
    {
        if (direction == Direction.Null || layer is null) return 0;
        float speed = (elements.MaxZDepth - layer.LocalPosition.Z) * elements.GeneralParallaxMultiplier;
        return direction == Direction.Left ? -speed : speed;
    }

    void PlaceDistantTiles()
    {
        const float CentreIndex = 1.5f;
        float width = elements.ElementSpriteWidth;
        for (int i = 0; i < elements.DistantBackgroundElements.Length; i++)
        {
            var tile = elements.DistantBackgroundElements[i];
            tile.Transform.LocalPosition = new((i - CentreIndex) * width, 0, 0);
            // The sprite only defines the size of the tile. The visible objects are its children.
            if (tile.Get<SpriteRenderer>() is not { } sprite) continue;
            sprite.Size = new(width, DistantHeight);
            sprite.IsEnabled = false;
        }
    }

    protected override void OnUpdate()
    {
        if (!IsScrolling) return;
        foreach (var layer in layers) MoveElements(layer.Tiles, layer.Speed);
    }

    public void MoveElements(ParallaxingElement[] tiles, float speed) =>
        ScrollingTiles.Move(tiles, Time.Delta * speed * (speedMultiplier ?? ParallaxingSpeed.SceneMultiplier));

    protected override void OnLateUpdate()
    {
        if (!IsScrolling) return;
        foreach (var layer in layers) RepositionElements(layer.Tiles);
    }

    /// <summary>Wraps tiles that have left the screen around to the other end of their layer.</summary>
    public void RepositionElements(ParallaxingElement[] tiles) => ScrollingTiles.Wrap(tiles, elements.ElementSpriteWidth);

    public void ShowRandomElements(Transform[] randomElements) => ParallaxingElement.ShowRandomElements(randomElements);

    /// <summary>
    /// Sets the speed multiplier for all layers, overriding <see cref="ParallaxingSpeed.SceneMultiplier"/>. Negative values reverse the
    /// direction.
    /// </summary>
    public void SetSpeed(float speed) => speedMultiplier = speed;

    /// <summary>Parallax layer: its tiles, and its scrolling speed in units per second.</summary>
    readonly record struct Layer(ParallaxingElement[] Tiles, float Speed);

    /// <summary>Settings of the five parallax layers: the parent object and the tiles of each, from left to right.</summary>
    public sealed class Elements
    {
        /// <summary>Increase in scrolling speed per unit of distance in front of <see cref="MaxZDepth"/>, in units per second.</summary>
        public float GeneralParallaxMultiplier = .06f;

        /// <summary>Width of a tile, in units.</summary>
        public float ElementSpriteWidth = 15;

        /// <summary>Local z coordinate of a layer so distant that it does not scroll. Nearer layers scroll faster.</summary>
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
}
