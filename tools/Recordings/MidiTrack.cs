using System.Buffers.Binary;

namespace Toybox.Recordings;

/// <summary>Track of a MIDI file. Each event has a delay after the previous one, in ticks.</summary>
/// <param name="channel">MIDI channel of all events, from 0 to 15.</param>
sealed class MidiTrack(int channel)
{
    public const int TicksPerSecond = 1000;

    /// <summary>Channel on which all notes are drums.</summary>
    public const int DrumChannel = 9;

    // There are two quarter notes in a second, because the file does not set a tempo.
    const int TicksPerQuarterNote = TicksPerSecond / 2;

    // First bytes of MIDI events, without the channel.
    const int NoteOff = 0x80;
    const int NoteOn = 0x90;
    const int ControlChange = 0xB0;
    const int ProgramChange = 0xC0;

    // Controllers.
    const int BankSelect = 0;
    const int AllSoundOff = 120;

    readonly List<byte> events = [];

    /// <summary>Selects an instrument by its number in the sound font.</summary>
    public void SelectInstrument(int bank, int program)
    {
        events.AddRange([0, (byte)(ControlChange + channel), BankSelect, (byte)bank]);
        events.AddRange([0, (byte)(ProgramChange + channel), (byte)program]);
    }

    public void StartNote(int key, int delay) => AddEvent(delay, NoteOn, key, 88);

    /// <summary>Releases a note, which then fades out.</summary>
    public void ReleaseNote(int key, int delay) => AddEvent(delay, NoteOff, key, 0);

    /// <summary>Silences all notes at once.</summary>
    public void StopSounds(int delay) => AddEvent(delay, ControlChange, AllSoundOff, 0);

    /// <summary>Returns the content of a MIDI file with this track only.</summary>
    public byte[] ToFile()
    {
        byte[] endOfTrack = [0, 0xFF, 0x2F, 0];
        byte[] length = new byte[4];
        BinaryPrimitives.WriteInt32BigEndian(length, events.Count + endOfTrack.Length);
        byte[] header = [0, 0, 0, 6, 0, 0, 0, 1, TicksPerQuarterNote >> 8, TicksPerQuarterNote & 255];
        return [.. "MThd"u8, .. header, .. "MTrk"u8, .. length, .. events, .. endOfTrack];
    }

    void AddEvent(int delay, int status, int firstByte, int secondByte)
    {
        // Delays have seven bits in each byte. The highest bit is set in all bytes but the last one.
        events.AddRange([(byte)(0x80 | delay >> 7), (byte)(delay & 127)]);
        events.AddRange([(byte)(status + channel), (byte)firstByte, (byte)secondByte]);
    }
}
