namespace Mobbi;

/// <summary>Eyes of an animal that is an <see cref="AbstractCharacter"/>.</summary>
public class MobbiAnimalEyes : AbstractAnimalEyes;
