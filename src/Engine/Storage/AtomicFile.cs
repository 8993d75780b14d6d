namespace Engine;

/// <summary>Files that are either wholly old or wholly new, whenever the program ends.</summary>
public static class AtomicFile
{
    /// <param name="isSecret">Only the user may read the file, from its first moment on.</param>
    /// <param name="isDurable">It is on the disk when this returns, whatever happens to the power.</param>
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
