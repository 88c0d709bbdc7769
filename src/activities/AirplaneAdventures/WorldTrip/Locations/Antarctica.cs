namespace Mobbi.AirplaneAdventures;

/// <summary>World trip location in Antarctica, with ice slides and a round ice rink on which characters slip.</summary>
public sealed class Antarctica : WW_Location
{
    public Transform iceCenter = null!;
    public Transform iceEdge = null!;
    public List<WW_Slide> slides = [];

    internal override WW_Controller.AudioId Music => WW_Controller.AudioId.AntarcticaMusicLoop;

    internal override WW_Controller.AudioId Ambient => WW_Controller.AudioId.AntarcticaAmbient;

    public bool IsCharacterOnIce(WW_Character character) => character is { IsSliding: false, Seat: null }
        && Vector3.Distance(character.Transform.Position, iceCenter.Position) <= Vector3.Distance(iceEdge.Position, iceCenter.Position);

    public void SlipOnIce(WW_Character character) => character.Knock(iceCenter.Position - character.Transform.Position);

    public void MoveTowardsCentreIce(WW_Character character)
    {
        character.GoToPosition(iceCenter.Position);
        CallAfter(2, () =>
        {
            if (character.IsFreeToMove) character.Slip(IsCharacterOnIce(character));
        });
    }

    /// <summary>Coroutine that repeatedly sends a character back onto the ice rink, where it slips again.</summary>
    public IEnumerator<Wait> BumpBackOnToIce(WW_Character character)
    {
        yield return Wait.Seconds(GameRandom.Range(5, 18f));
        while (true)
        {
            if (IsStandingBesideIce(character)) MoveTowardsCentreIce(character);
            yield return Wait.Seconds(GameRandom.Range(5, 8f));
        }
    }

    public WW_Slide? GetSlideFromCharacter(WW_Character character) => slides.Find(slide => slide.Occupant == character);

    bool IsStandingBesideIce(WW_Character character)
    {
        bool isHere = Object.IsActive && character.DragParent == Transform;
        return isHere && character.IsFreeToMove && !IsCharacterOnIce(character);
    }
}
