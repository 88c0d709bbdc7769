namespace Mobbi.RacingCars;

/// <summary>
/// The racing car that the child has put together, for all places. It is kept as long as the app runs; who never chose gets any car, and
/// keeps that.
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

    /// <summary>Never leaves anything open: if one part is missing, all three are drawn anew and kept.</summary>
    public static (BodyType Body, WheelType Wheels, CharacterType Character) GetPlayerDefinedCar()
    {
        if (playerDefinedBody == BodyType.None || playerDefinedWheels == WheelType.None || playerDefinedCharacter == CharacterType.None)
            (playerDefinedBody, playerDefinedWheels, playerDefinedCharacter) = GetRandomCar();
        return (playerDefinedBody, playerDefinedWheels, playerDefinedCharacter);
    }

    public static (BodyType Body, WheelType Wheels, CharacterType Character) GetRandomCar() =>
        (randomBodyOptions.RandomElement(BodyType.Type_1), randomWheelsOptions.RandomElement(WheelType.Type_1),
            randomCharacterOptions.RandomElement(CharacterType.Type_1));
}
