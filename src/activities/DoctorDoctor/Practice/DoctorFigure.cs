namespace Mobbi.DoctorDoctor;

/// <summary>Anybody in the check-up and at the X-ray box.</summary>
abstract class DoctorFigure : PracticeFigure, ICharacter
{
    public CharacterId CharacterID { get; set; }
}
