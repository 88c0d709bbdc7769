namespace Mobbi.DoctorDoctor;

/// <summary>One of the five families, or the doctor.</summary>
interface ICharacter
{
    CharacterId CharacterID { set; }
}
