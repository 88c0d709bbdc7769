namespace Mobbi.DoctorDoctor;

/// <summary>Interface of figures that represent a given character, such as a parent or a child.</summary>
interface ICharacter
{
    CharacterId CharacterID { set; }
}
