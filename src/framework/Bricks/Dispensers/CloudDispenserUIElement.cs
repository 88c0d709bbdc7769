namespace Mobbi.UI;

/// <summary>
/// A slot of a cloud. It shows what it gives out next: at a tap that falls out, and dragged out it stays under the finger.
/// </summary>
public class CloudDispenserUIElement : Component, IPointerClick, IDataSetter<CloudDispenserController>
{
    const string spawnBrick = "sfx_rem_mobbi_item_appear";

    const float PopTime = .325f;
    const float MinScale = .2f;
    const float Bulge = .5f;
    const float FadeTime = .3f;
    const float DimmedAlpha = .55f;

    /// <summary>Given out in turn.</summary>
    public List<Prefab> prefabs = [];

    /// <summary>How deep in the picture things come out, if they should not come out where the cloud says.</summary>
    public float spawnZ;

    /// <inheritdoc cref="spawnZ"/>
    public bool shouldOverrideSpawnPosition;

    protected CloudDispenserController cloudDispencerController = null!;
    protected UiImage image = null!;
    protected int prefabCount;

    Coroutine? popping;
    Coroutine? fading;
    Vector3 baseImageScale = Vector3.One;

    /// <summary>A thing and its picture.</summary>
    public sealed class Prefab
    {
        /// <summary>Sleeping, and copied for each one that is given out.</summary>
        public Transform PrefabTransform { get; set; } = null!;

        public Texture? Sprite { get; set; }
    }

    /// <summary>Raised for each thing that a finger takes over.</summary>
    public event Action<Transform>? OnInitializeItem;

    /// <summary>Raised for each thing that a tap or a drag has brought out.</summary>
    public event Action<Transform>? OnItemSpawned;

    /// <summary>It answers to taps and drags.</summary>
    public bool IsUIEnabled { get; private set; }

    public UiImage Image => image;

    public virtual void SetData(CloudDispenserController controller) => cloudDispencerController = controller;

    public virtual void DisableUI()
    {
        if (!IsUIEnabled) return;
        IsUIEnabled = false;
        FadeTo(DimmedAlpha);
    }

    public virtual void EnableUI()
    {
        if (IsUIEnabled) return;
        IsUIEnabled = true;
        FadeTo(1);
    }

    /// <summary>Wiggles to be noticed.</summary>
    public virtual void HandleTimeout() => image.Wobble();

    public virtual void OnPointerClick(PointerEvent data)
    {
        if (!IsUIEnabled) return;
        cloudDispencerController.OrNull()?.ResetTimeout();
        if (CreateNewElement(data) is { } item) TransferClick(data, item);
    }

    /// <summary>Lets a drag that began here go on as the drag of a new thing.</summary>
    public virtual void DragOut(PointerEvent data)
    {
        if (!IsUIEnabled) return;
        cloudDispencerController.OrNull()?.ResetTimeout();
        if (CreateNewElement(data) is { } item) TransferDrag(data, item);
    }

    protected override void OnCreated() => image = this.Require<UiImage>();

    protected override void OnStarted() => baseImageScale = image.Transform.LocalScale;

    /// <summary>None comes out if the finger points past the world.</summary>
    protected virtual Transform? CreateNewElement(PointerEvent data)
    {
        if (cloudDispencerController.SpawnPlane.PointUnder(data, Camera.Main) is not { } point) return null;
        var item = TakeNext(shouldOverrideSpawnPosition ? point with { Z = spawnZ } : point);
        OnItemSpawned?.Invoke(item);
        return item;
    }

    /// <summary>Makes the thing ready that a finger is about to take over.</summary>
    protected virtual void InitializeItem(Transform item) => OnInitializeItem?.Invoke(item);

    protected virtual void TransferClick(PointerEvent data, Transform item)
    {
        if (SetUpItem(item) is not { } input) return;
        data.Delta = default;
        data.Entered = item.Object;
        data.Pressed = item.Object;
        input.OnPointerDown(data);
        input.OnPointerUp(data);
    }

    protected virtual void TransferDrag(PointerEvent data, Transform item)
    {
        if (SetUpItem(item) is not null) Pointers.Transfer(data, item.Object);
    }

    /// <summary>Makes the thing whose turn it is, and shows the one that comes after it.</summary>
    protected Transform TakeNext(Vector3 position)
    {
        // It belongs to the scene of its cloud, wherever the child has just been.
        Scenes.Activate(Object.Scene);
        var item = prefabs[prefabCount].PrefabTransform.Object.Copy(at: position, rotation: Quaternion.Identity, isActive: true).Transform;
        prefabCount = (prefabCount + 1) % prefabs.Count;
        image.Texture = prefabs[prefabCount].Sprite;
        Over(ref popping, PopTime, progress => image.Transform.LocalScale =
            Vector3.Lerp(MinScale * baseImageScale, baseImageScale, progress) + new Vector3(Bulge * MathF.Sin(progress * MathF.PI)));
        return item;
    }

    MobbiTouchInput? SetUpItem(Transform item)
    {
        if (item.Get<MobbiTouchInput>() is not { } input) return null;
        InitializeItem(item);
        Sound.Play(spawnBrick, item);
        return input;
    }

    void FadeTo(float alpha) =>
        Over(ref fading, FadeTime, progress => image.Alpha = float.Lerp(image.Alpha, alpha, progress));
}
