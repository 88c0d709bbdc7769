namespace Mobbi.DoctorDoctor;

/// <summary>Implemented by figures that are created for a given character.</summary>
interface ICharacter
{
    CharacterId CharacterID { set; }
}
