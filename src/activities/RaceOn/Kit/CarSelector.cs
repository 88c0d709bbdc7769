namespace Mobbi.RacingCars;

/// <summary>
/// Stores the parts of the player's racing car until the app is closed, for all sub-scenes. Picks a random car if the player has not chosen
/// one.
/// </summary>
public static class CarSelector
{
    static readonly BodyType[] randomBodyOptions = Enum.GetValues<BodyType>()[1..];
    static readonly WheelType[] randomWheelsOptions = Enum.GetValues<WheelType>()[1..];
    static readonly CharacterType[] randomCharacterOptions = Enum.GetValues<CharacterType>()[1..];

    static BodyType playerDefinedBody;
    static WheelType playerDefinedWheels;
    static CharacterType playerDefinedCharacter;

    static CarSelector() => World.Ended += static () => SetPlayerDefinedCar(BodyType.None, WheelType.None, CharacterType.None);

    public enum BodyType { None, Type_1, Type_2, Type_3, Type_4, Type_5, Type_6, Type_7, Type_8, Type_9, Type_10 }

    public enum WheelType { None, Type_1, Type_2, Type_3, Type_4, Type_5, Type_6, Type_7, Type_8, Type_9, Type_10 }

    public enum CharacterType { None, Type_1, Type_2, Type_3 }

    public static void SetPlayerDefinedCar(BodyType body, WheelType wheels, CharacterType character)
    {
        playerDefinedBody = body;
        playerDefinedWheels = wheels;
        playerDefinedCharacter = character;
    }

    /// <summary>Returns the parts of the player's car. If any part is missing, first replaces the whole car with a random one.</summary>
    public static (BodyType Body, WheelType Wheels, CharacterType Character) GetPlayerDefinedCar()
    {
        bool isIncomplete = playerDefinedBody == BodyType.None || playerDefinedWheels == WheelType.None
            || playerDefinedCharacter == CharacterType.None;
        if (isIncomplete)
        {
            var (body, wheels, character) = GetRandomCar();
            SetPlayerDefinedCar(body, wheels, character);
        }
        return (playerDefinedBody, playerDefinedWheels, playerDefinedCharacter);
    }

    public static (BodyType Body, WheelType Wheels, CharacterType Character) GetRandomCar() =>
        (randomBodyOptions.RandomElement(BodyType.Type_1), randomWheelsOptions.RandomElement(WheelType.Type_1),
            randomCharacterOptions.RandomElement(CharacterType.Type_1));
}
