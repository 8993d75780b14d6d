namespace Engine;

/// <summary>Writes files atomically: if the program ends while it writes, the file has either its old or its new content.</summary>
public static class AtomicFile
{
    /// <param name="isSecret">Whether only the current user can read the file. Has no effect on Windows.</param>
    /// <param name="isDurable">Whether to wait until the content is on the disk, so that it survives a power failure.</param>
    public static void Write(string path, byte[] bytes, bool isSecret = false, bool isDurable = true)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        var fresh = path + ".new";
        File.Delete(fresh);
        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write };
        if (isSecret && !OperatingSystem.IsWindows()) options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        using (var stream = new FileStream(fresh, options))
        {
            stream.Write(bytes);
            stream.Flush(flushToDisk: isDurable);
        }

        File.Move(fresh, path, overwrite: true);
    }
}
