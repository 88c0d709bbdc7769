namespace Mobbi;

/// <summary>Eyes of an animal of the older activities.</summary>
public class MobbiAnimalEyes : AbstractAnimalEyes;
