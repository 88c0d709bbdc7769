namespace Mobbi.SoundsOfSummer;

/// <summary>Instrument that the keyboard sounds like. The members are spelled as in sound names.</summary>
public enum KeyMode { xylophone, steeldrum, pipes }
