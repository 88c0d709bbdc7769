namespace Mobbi.DoctorDoctor;

/// <summary>Base class for figures in the check-up and the heartbeat scene.</summary>
abstract class DoctorFigure : PracticeFigure, ICharacter
{
    public CharacterId CharacterID { get; set; }
}
