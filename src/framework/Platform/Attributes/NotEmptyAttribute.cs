namespace Mobbi;

public class NotEmptyAttribute() : ContainsAtLeastAttribute(1);
