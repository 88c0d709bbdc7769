namespace Mobbi.DoctorDoctor;

/// <summary>Interface of figures that are created for a given character.</summary>
interface ICharacter
{
    CharacterId CharacterID { set; }
}
