using System.Diagnostics;
using System.Net.Security;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using Engine;

namespace Karvex.LocalServer.Host;

/// <summary>The server's HTTPS certificate. Its files are read again every hour, because certificates are renewed every few months.</summary>
internal sealed class ServerCertificate
{
    private readonly string certificateFile, keyFile;
    private readonly TimeSpan pause;
    private readonly Lock gate = new();
    private readonly Stopwatch sinceRead = Stopwatch.StartNew();
    private SslStreamCertificateContext current;

    /// <summary>Reads the certificate. Throws an <see cref="IOException"/> if clients would refuse it.</summary>
    /// <param name="certificateFile">A PEM file with the server's certificate, followed by the certificates of its issuers.</param>
    /// <param name="keyFile">A PEM file with the private key.</param>
    /// <param name="pause">How long the certificate is used before its files are read again.</param>
    public ServerCertificate(string certificateFile, string keyFile, TimeSpan pause)
    {
        (this.certificateFile, this.keyFile, this.pause) = (certificateFile, keyFile, pause);
        current = Read();
    }

    /// <summary>Returns the certificate for a new connection, with the issuers' certificates, which some clients don't know.</summary>
    public SslStreamCertificateContext Get()
    {
        lock (gate)
        {
            if (sinceRead.Elapsed < pause) return current;
            sinceRead.Restart();
            try
            {
                current = Read();
            }
            catch (IOException fault)
            {
                Log.Error($"The server keeps its old certificate: {fault.Message}");
            }

            return current;
        }
    }

    private SslStreamCertificateContext Read()
    {
        try
        {
            var chain = new X509Certificate2Collection();
            chain.ImportFromPemFile(certificateFile);
            using var certificate = X509Certificate2.CreateFromPemFile(certificateFile, keyFile);
            var (start, end) = (certificate.NotBefore.ToUniversalTime(), certificate.NotAfter.ToUniversalTime());
            if (DateTime.UtcNow < start || DateTime.UtcNow > end)
                throw new IOException($"The certificate in {certificateFile} is only valid from {start:u} to {end:u}.");
            // Convert the key, because Windows can't use private keys from PEM files for connections.
            var usable = X509CertificateLoader.LoadPkcs12(certificate.Export(X509ContentType.Pkcs12), null);
            return SslStreamCertificateContext.Create(usable, chain, offline: true);
        }
        catch (Exception fault) when (fault is CryptographicException or ArgumentException or UnauthorizedAccessException)
        {
            throw new IOException($"The certificate in {certificateFile} can't be used with the key in {keyFile}: {fault.Message}", fault);
        }
    }
}
