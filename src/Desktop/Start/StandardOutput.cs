using System.Runtime.InteropServices;
using System.Text;

namespace Karvex.Desktop.Start;

/// <summary>
/// Ignores errors when writing to standard output or standard error, because a closed terminal or a full disk must not end the program.
/// </summary>
internal static partial class StandardOutput
{
    private const int ReadFlags = 1, ClosedWithNewProgram = 1;

    public static void IgnoreErrors()
    {
        Console.SetOut(IsGiven(1) ? new SafeWriter(Console.Out) : TextWriter.Null);
        Console.SetError(IsGiven(2) ? new SafeWriter(Console.Error) : TextWriter.Null);
    }

    /// <summary>
    /// Whether the process was started with this file descriptor. If not, it may belong to another file, which log lines would corrupt.
    /// </summary>
    private static bool IsGiven(int number) => OperatingSystem.IsWindows() || (GetFlags(number, ReadFlags) & ClosedWithNewProgram) == 0;

    [LibraryImport("libc", EntryPoint = "fcntl")]
    private static partial int GetFlags(int file, int command);

    private sealed class SafeWriter(TextWriter writer) : TextWriter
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
