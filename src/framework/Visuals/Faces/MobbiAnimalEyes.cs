namespace Mobbi;

/// <summary>The eyes of an older animal.</summary>
public class MobbiAnimalEyes : AbstractAnimalEyes;
