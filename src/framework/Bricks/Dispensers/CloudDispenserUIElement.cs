namespace Mobbi.UI;

/// <summary>
/// Slot of a cloud-shaped dispenser menu that shows the next item. Tapping the slot drops the item into the scene, and dragging pulls it
/// out.
/// </summary>
public class CloudDispenserUIElement : Component, IPointerClick, IDataSetter<CloudDispenserController>
{
    const string spawnBrick = "sfx_rem_mobbi_item_appear";

    // Duration of the animation with which the next item pops up in the dispenser slot, in seconds.
    const float PopTime = .325f;

    // Initial size of the next item's icon, as a fraction of its full size.
    const float MinScale = .2f;

    // Maximum increase in the icon's scale while it pops up.
    const float Bulge = .5f;

    const float FadeTime = .3f;
    const float DimmedAlpha = .55f;

    /// <summary>Prefabs of the items that the menu slot dispenses in turn.</summary>
    public List<Prefab> prefabs = [];

    /// <summary>Z coordinate at which the slot spawns items if <see cref="shouldOverrideSpawnPosition"/> is true, in world space.</summary>
    public float spawnZ;

    /// <summary>Whether items spawn at <see cref="spawnZ"/> instead of the Z coordinate set for the whole menu.</summary>
    public bool shouldOverrideSpawnPosition;

    protected CloudDispenserController cloudDispencerController = null!;
    protected UiImage image = null!;

    /// <summary>Index of the next item in <see cref="prefabs"/>. Not their number, despite its name.</summary>
    protected int prefabCount;

    Coroutine? popCoroutine;
    Coroutine? fadeCoroutine;
    Vector3 baseImageScale = Vector3.One;

    /// <summary>Prefab and icon of an item that a menu slot dispenses.</summary>
    public sealed class Prefab
    {
        /// <summary>Prefab that the menu slot instantiates for each item.</summary>
        public Transform PrefabTransform { get; set; } = null!;

        public Texture? Sprite { get; set; }
    }

    /// <summary>Raised when the slot has spawned an item, before the pointer is handed over to it.</summary>
    public event Action<Transform>? OnInitializeItem;

    /// <summary>Raised when the player has spawned an item by tapping or dragging the menu slot.</summary>
    public event Action<Transform>? OnItemSpawned;

    /// <summary>Whether the menu slot responds to taps and drags.</summary>
    public bool IsUIEnabled { get; private set; }

    public UiImage Image => image;

    protected override void OnCreated() => image = this.Require<UiImage>();

    protected override void OnStarted() => baseImageScale = image.Transform.LocalScale;

    public virtual void SetData(CloudDispenserController controller) => cloudDispencerController = controller;

    public virtual void EnableUI() => SetEnabled(true);

    public virtual void DisableUI() => SetEnabled(false);

    void SetEnabled(bool isEnabled)
    {
        if (IsUIEnabled == isEnabled) return;
        IsUIEnabled = isEnabled;
        float alpha = isEnabled ? 1 : DimmedAlpha;
        Over(ref fadeCoroutine, FadeTime, progress => image.Alpha = float.Lerp(image.Alpha, alpha, progress));
    }

    public virtual void OnPointerClick(PointerEvent pointer)
    {
        if (TrySpawnItem(pointer) is { } item) TransferClick(pointer, item);
    }

    /// <summary>Spawns the next item of the menu slot and hands the current drag over to it.</summary>
    public virtual void DragOut(PointerEvent pointer)
    {
        if (TrySpawnItem(pointer) is { } item) TransferDrag(pointer, item);
    }

    // Returns a new item for a touch of the dispenser slot, or null if the slot is disabled or the item cannot be created there.
    Transform? TrySpawnItem(PointerEvent pointer)
    {
        if (!IsUIEnabled) return null;
        cloudDispencerController.AliveOrNull()?.ResetTimeout();
        return CreateNewElement(pointer);
    }

    /// <summary>
    /// Spawns the next item under the pointer. Returns null if the pointer does not hit the plane in which items are spawned.
    /// </summary>
    protected virtual Transform? CreateNewElement(PointerEvent pointer)
    {
        if (cloudDispencerController.SpawnPlane.GetPointUnder(pointer, Camera.Main) is not { } point) return null;
        var item = SpawnNextItem(shouldOverrideSpawnPosition ? point with { Z = spawnZ } : point);
        OnItemSpawned?.Invoke(item);
        return item;
    }

    /// <summary>Spawns the next item at a world position, then shows the following one in the menu slot.</summary>
    protected Transform SpawnNextItem(Vector3 position)
    {
        // New objects are added to the active scene, so the scene of the dispenser must be active.
        Scenes.Activate(Object.Scene);
        var template = prefabs[prefabCount].PrefabTransform.Object;
        var item = template.Copy(position: position, rotation: Quaternion.Identity, isActive: true).Transform;
        ShowNextPrefab();
        return item;
    }

    void ShowNextPrefab()
    {
        prefabCount = (prefabCount + 1) % prefabs.Count;
        image.Texture = prefabs[prefabCount].Sprite;
        Over(ref popCoroutine, PopTime, progress =>
        {
            var scale = Vector3.Lerp(MinScale * baseImageScale, baseImageScale, progress);
            image.Transform.LocalScale = scale + new Vector3(Bulge * MathF.Sin(progress * MathF.PI));
        });
    }

    protected virtual void TransferClick(PointerEvent pointer, Transform item)
    {
        if (InitializeTouchableItem(item) is not { } input) return;
        pointer.Delta = default;
        pointer.EnteredObject = item.Object;
        pointer.Pressed = item.Object;
        input.OnPointerDown(pointer);
        input.OnPointerUp(pointer);
    }

    protected virtual void TransferDrag(PointerEvent pointer, Transform item)
    {
        if (InitializeTouchableItem(item) is not null) Pointers.Transfer(pointer, item.Object);
    }

    MobbiTouchInput? InitializeTouchableItem(Transform item)
    {
        if (item.Get<MobbiTouchInput>() is not { } input) return null;
        InitializeItem(item);
        Sound.Play(spawnBrick, item);
        return input;
    }

    /// <summary>Initialises a newly spawned item before the pointer is handed over to it.</summary>
    protected virtual void InitializeItem(Transform item) => OnInitializeItem?.Invoke(item);

    /// <summary>Makes the menu slot wobble to prompt an idle player.</summary>
    public virtual void HandleTimeout() => image.Wobble();
}
