namespace Mobbi.DoctorDoctor;

/// <summary>Base class for figures in the check-up and heartbeat scenes.</summary>
abstract class DoctorFigure : PracticeFigure, ICharacter
{
    public CharacterId CharacterID { get; set; }
}
