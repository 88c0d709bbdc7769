namespace Mobbi.AnimalNurturing;

/// <summary>Pet that the player has chosen. Taps and drags count as strokes. The player cannot move the pet.</summary>
public sealed class AN_Pet : AbstractTouchable
{
    /// <summary>Inactive pets that the player can choose, in the order of <see cref="PetType"/>. The chosen pet is activated.</summary>
    public SceneObject[] petPrefabs = [];

    /// <summary>Object of the chosen pet. Null until the player has chosen one.</summary>
    public SceneObject? petObject { get; private set; }

    public PetType petType { get; private set; }

    SceneController_PETSMenu House => field ??= SceneController_PETSMenu.Instance;

    /// <summary>World position in front of the pet's mouth, where food and the toothbrush fly to.</summary>
    public Vector3 MouthPosition => petObject!.Require(Joint.Head).PointToWorld(new(0, -.4f, 1));

    /// <summary>Activates the chosen pet and opens the house. Has no effect if a pet has already been chosen.</summary>
    public void SelectOption(PetType type)
    {
        if (petObject is not null) return;
        petType = type;
        petObject = petPrefabs[(int)type];
        petObject.IsActive = true;
        Object.IsActive = true;
        Sound.PlayIfIdle(SFX.pets_hearts_get_one);
        Sound.PlayIfIdle(GetSoundName("happy"));
        House.OpenHouse();
    }

    /// <summary>Returns the name of a sound in the pet's voice.</summary>
    /// <param name="line">Last word of the sound's name, such as "happy".</param>
    public string GetSoundName(string line) => $"vo_pets_pet_{petType.ToString().ToLowerInvariant()}_{line}";

    protected override void HandleTap() => House.petting.StrokePet();

    protected override void HandleDragBegin(PointerEvent pointer)
    {
        // Otherwise, a short drag would also count as a tap, and the pet would react twice.
        pointer.CanClick = false;
        House.petting.StrokePet();
    }
}
