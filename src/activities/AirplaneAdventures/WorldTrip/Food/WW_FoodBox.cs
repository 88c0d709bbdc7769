namespace Mobbi.AirplaneAdventures;

/// <summary>Food cupboard. Opening it when empty spawns a new item inside.</summary>
public sealed class WW_FoodBox : Component
{
    const float DegreesPerSecond = 140;

    // Minimum rotation of the cupboard door that plays a sound, in degrees.
    const float MinAudibleAngle = 20;

    static readonly Quaternion fullyOpenRotation = Angle.Euler(0, -150, 0);

    /// <summary>Prefabs of the items that can spawn in the cupboard.</summary>
    public List<WW_Item> contents = [];

    public Transform lidTransform = null!;
    public Transform itemRef = null!;
    public SoundSource aSource = null!;
    public SoundClip? openClip;
    public SoundClip? closeClip;

    /// <summary>Whether the cupboard spawns items in random order. If false, it follows the order of <see cref="contents"/>.</summary>
    public bool randomSelection = true;

    Coroutine? swinging;
    int ixItem;

    public event Action<WW_Item>? SpawnFoodEvent;

    public bool IsOpen { get; private set; }

    // Restores the rotation of the door, because the location may have been deactivated while the door was moving.
    protected override void OnEnabled() => lidTransform.LocalRotation = IsOpen ? fullyOpenRotation : Quaternion.Identity;

    public void DoorTapped()
    {
        if (!IsOpen && itemRef.Children.Count == 0) SpawnFood();
        Swing(!IsOpen);
    }

    public WW_Item SpawnFood()
    {
        var template = randomSelection ? GameRandom.Pick(contents) : TakeNextItem();
        var item = template.Object.Copy(itemRef, itemRef.Position, itemRef.Rotation, isActive: true).Require<WW_Item>();
        SpawnFoodEvent?.Invoke(item);
        return item;
    }

    WW_Item TakeNextItem()
    {
        var item = contents[ixItem % contents.Count];
        ixItem++;
        return item;
    }

    /// <summary>Puts food back into the cupboard and closes the door.</summary>
    public void AssignItem(WW_FoodItem food)
    {
        food.AttachTo(itemRef, grip: null);
        Close();
    }

    public void Open() => Swing(true);

    public void Close() => Swing(false);

    void Swing(bool opens)
    {
        IsOpen = opens;
        if (!IsActiveAndEnabled) return;
        var target = opens ? fullyOpenRotation : Quaternion.Identity;
        float angle = Angle.Between(lidTransform.LocalRotation, target);
        if (angle > MinAudibleAngle) aSource.PlayOneShot(opens ? openClip : closeClip);
        Func<float, float> easing = opens ? Easing.Back.Out : Easing.Bounce.Out;
        Restart(ref swinging, Hinge.Swing(lidTransform, target, angle / DegreesPerSecond, easing));
    }
}
