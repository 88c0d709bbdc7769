namespace Toybox.Toys.Tools;
static class Stub;
