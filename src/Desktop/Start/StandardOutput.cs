using System.Runtime.InteropServices;
using System.Text;

namespace Karvex.Desktop.Start;

/// <summary>
/// What the program tells goes to its standard output and errors. A closed terminal, a log on a full disk or no output at all is no
/// reason to stop, nor may it fail whatever was just about to tell something.
/// </summary>
internal static partial class StandardOutput
{
    private const int ReadFlags = 1, ClosedWithNewProgram = 1;

    public static void Forgive()
    {
        Console.SetOut(IsGiven(1) ? new ForgivingWriter(Console.Out) : TextWriter.Null);
        Console.SetError(IsGiven(2) ? new ForgivingWriter(Console.Error) : TextWriter.Null);
    }

    /// <summary>A number that was free at the start belongs to a file of this process by now, which a log would damage.</summary>
    private static bool IsGiven(int number) => OperatingSystem.IsWindows() || (GetFlags(number, ReadFlags) & ClosedWithNewProgram) == 0;

    [LibraryImport("libc", EntryPoint = "fcntl")]
    private static partial int GetFlags(int file, int command);

    private sealed class ForgivingWriter(TextWriter writer) : TextWriter
    {
        public override Encoding Encoding => writer.Encoding;

        public override void Write(char value) => Try(() => writer.Write(value));

        public override void Write(string? value) => Try(() => writer.Write(value));

        public override void WriteLine(string? value) => Try(() => writer.WriteLine(value));

        public override void Flush() => Try(writer.Flush);

        private static void Try(Action write)
        {
            try
            {
                write();
            }
            catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
            {
            }
        }
    }
}
