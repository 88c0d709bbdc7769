namespace Toybox.Toys.Food;
static class Stub;
