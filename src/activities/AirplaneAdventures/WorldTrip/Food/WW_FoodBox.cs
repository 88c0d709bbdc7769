namespace Mobbi.AirplaneAdventures;

/// <summary>A cupboard that is never empty when it is opened.</summary>
public sealed class WW_FoodBox : Component
{
    // Degrees a second, and the degrees below which a swing is silent.
    const float Pace = 140, Heard = 20;

    static readonly Quaternion fullyOpenRotation = Angle.Euler(0, -150, 0);

    /// <summary>Templates.</summary>
    public List<WW_Item> contents = [];

    public Transform lidTransform = null!, itemRef = null!;
    public SoundSource aSource = null!;
    public SoundClip? openClip, closeClip;

    /// <summary>If not, they come in turn.</summary>
    public bool randomSelection = true;

    Coroutine? swinging;
    int ixItem;

    public event Action<WW_Item>? SpawnFoodEvent;

    public bool IsOpen { get; private set; }

    public void DoorTapped()
    {
        if (!IsOpen && itemRef.Children.Count == 0) SpawnFood();
        Swing(!IsOpen);
    }

    public void Open() => Swing(true);

    public void Close() => Swing(false);

    public WW_Item SpawnFood()
    {
        var template = randomSelection ? Chance.Pick(contents) : contents[ixItem++ % contents.Count];
        var item = template.Object.Copy(itemRef, itemRef.Position, itemRef.Rotation, isActive: true).Require<WW_Item>();
        SpawnFoodEvent?.Invoke(item);
        return item;
    }

    /// <summary>Food is put back, and the door falls shut.</summary>
    public void AssignItem(WW_FoodItem food)
    {
        food.LayOn(itemRef, grip: null);
        Close();
    }

    // Its land may have been switched off in the middle of a swing.
    protected override void OnEnabled() => lidTransform.LocalRotation = IsOpen ? fullyOpenRotation : Quaternion.Identity;

    void Swing(bool opens)
    {
        IsOpen = opens;
        if (!IsActiveAndEnabled) return;
        var target = opens ? fullyOpenRotation : Quaternion.Identity;
        float way = Angle.Between(lidTransform.LocalRotation, target);
        if (way > Heard) aSource.PlayOneShot(opens ? openClip : closeClip);
        Restart(ref swinging, Hinge.Swing(lidTransform, target, way / Pace, opens ? Easing.Back.Out : Easing.Bounce.Out));
    }
}
