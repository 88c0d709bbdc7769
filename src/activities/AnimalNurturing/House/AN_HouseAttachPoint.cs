namespace Mobbi.AnimalNurturing;

/// <summary>
/// A room: where the pet stands in it, where its thoughts rise, which bricks it has, and its light. It is there while it is shown.
/// </summary>
public sealed class AN_HouseAttachPoint : HouseComponent
{
    public Transform petAttachPoint = null!;
    public Transform thoughtBubblePivot = null!;
    public HouseBrick[] room_bricks = [];
    public LightingZone stage = null!;
    public LightingPreset lighting = null!;
    public string ambience = "";

    /// <summary>The pet sits here.</summary>
    public bool isSeat;

    /// <summary>As it was when it was built, also if night has begun to fall in the last one.</summary>
    public void Enter()
    {
        stage.Lighting = lighting;
        Object.IsActive = true;
        Sound.PlayIfIdle(ambience);
    }

    public void Leave()
    {
        Sound.FadeOut(ambience, .5f);
        Object.IsActive = false;
    }

    public HouseBrick? BrickFor(Wish wish) => Array.Find(room_bricks, brick => brick.GrantedWish == wish);
}
