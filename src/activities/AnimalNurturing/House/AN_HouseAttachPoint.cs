namespace Mobbi.AnimalNurturing;

/// <summary>
/// Room in the pet's house, with its bricks, its lighting and the pet's spot. The room's object is only active while the pet is there.
/// </summary>
public sealed class AN_HouseAttachPoint : HouseComponent
{
    /// <summary>Position and rotation of the pet in the room.</summary>
    public Transform petAttachPoint = null!;

    /// <summary>Position of the pet's thought bubble in the room.</summary>
    public Transform thoughtBubblePivot = null!;

    public HouseBrick[] room_bricks = [];

    /// <summary>Lighting zone shared by all rooms of the pet's house.</summary>
    public LightingZone stage = null!;

    /// <summary>Initial lighting of the room when the pet enters.</summary>
    public LightingPreset lighting = null!;

    /// <summary>Name of the room's ambient sound.</summary>
    public string ambience = "";

    /// <summary>Whether the pet sits in the room instead of standing.</summary>
    public bool isSeat;

    /// <summary>Shows the room in its initial lighting. Called when the pet enters.</summary>
    public void Enter()
    {
        stage.Lighting = lighting;
        Object.IsActive = true;
        Sound.PlayIfIdle(ambience);
    }

    /// <summary>Hides the room. Called when the pet leaves.</summary>
    public void Leave()
    {
        Sound.FadeOut(ambience, seconds: .5f);
        Object.IsActive = false;
    }

    /// <summary>Returns the room's brick that grants the given wish, or null if there is none.</summary>
    public HouseBrick? GetBrick(Wish wish) => Array.Find(room_bricks, brick => brick.GrantedWish == wish);
}
