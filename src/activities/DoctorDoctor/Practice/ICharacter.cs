namespace Mobbi.DoctorDoctor;

/// <summary>Figure of the practice that is created for a given character.</summary>
interface ICharacter
{
    CharacterId CharacterID { set; }
}
