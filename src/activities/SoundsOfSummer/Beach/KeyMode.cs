namespace Mobbi.SoundsOfSummer;

/// <summary>Instrument sound of the giant keyboard. The members are spelt as in the sound names.</summary>
public enum KeyMode { xylophone, steeldrum, pipes }
