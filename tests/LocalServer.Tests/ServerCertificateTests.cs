/*
 * Checks how the server loads, sends and renews its HTTPS certificate, using a chain that is made
 * for each test. The constructor issues a root, an issuer signed by it and a localhost certificate
 * signed by the issuer, and Save writes the last two with the key to the data folder. The tests
 * then connect to a server or use ServerCertificate directly after changing these files. Issue
 * creates all certificates, so their validity periods and extensions are decided there.
 */
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using Karvex.LocalServer.Host;

namespace Karvex.LocalServer.Tests;

public sealed class ServerCertificateTests : DataFolderTests
{
    /// <summary>
    /// One shared instant keeps the validity periods nested. CertificateRequest.Create throws if a
    /// certificate would start before its issuer or end after it.
    /// </summary>
    private static readonly DateTimeOffset now = DateTimeOffset.UtcNow;

    private readonly X509Certificate2 root = Issue("root", null);
    private readonly X509Certificate2 issuer;
    private readonly string certificateFile, keyFile;

    public ServerCertificateTests()
    {
        issuer = Issue("issuer", root);
        (certificateFile, keyFile) = (Path.Combine(folder, "fullchain.pem"), Path.Combine(folder, "privkey.pem"));
        Save(Issue("localhost", issuer));
    }

    public override void Dispose()
    {
        root.Dispose();
        issuer.Dispose();
        base.Dispose();
    }

    [Fact]
    public async Task Clients_that_only_know_the_root_certificate_can_connect()
    {
        using var server = GameServer.Start(new GameServerOptions { CertificateFiles = (certificateFile, keyFile), HasSpeakers = false });
        using var handler = new SocketsHttpHandler();
        // The client trusts the root and knows nothing of the issuer, so the connection succeeds
        // only if the server sends the issuer's certificate too.
        handler.SslOptions.CertificateChainPolicy = new X509ChainPolicy
        {
            TrustMode = X509ChainTrustMode.CustomRootTrust, CustomTrustStore = { root }, RevocationMode = X509RevocationMode.NoCheck,
        };
        using var web = new HttpClient(handler);
        Assert.StartsWith("https://localhost:", server.Address);
        Assert.Contains($"\"gameserver\":\"{server.Address}\"",
            await web.GetStringAsync(server.Address + "/info/server.gvs", TestContext.Current.CancellationToken));
    }

    [Fact]
    public void Renewed_certificates_are_used_without_a_restart_as_soon_as_the_key_matches()
    {
        var certificate = new ServerCertificate(certificateFile, keyFile, TimeSpan.Zero);
        var first = certificate.Get().TargetCertificate.Thumbprint;
        var firstKey = File.ReadAllText(keyFile);
        var renewed = Save(Issue("localhost", issuer));
        var renewedKey = File.ReadAllText(keyFile);

        // Puts the old key next to the new certificate, as in the middle of a renewal. The server
        // must keep the first pair until the matching key arrives.
        File.WriteAllText(keyFile, firstKey);
        Assert.Equal(first, certificate.Get().TargetCertificate.Thumbprint);
        File.WriteAllText(keyFile, renewedKey);
        Assert.Equal(renewed, certificate.Get().TargetCertificate.Thumbprint);
        // A new object must load the current files at once, even with an interval of an hour.
        Assert.Equal(renewed, new ServerCertificate(certificateFile, keyFile, TimeSpan.FromHours(1)).Get().TargetCertificate.Thumbprint);
    }

    [Theory]
    [InlineData("missing key", "Could not find file")]
    [InlineData("other key", "can't be used with the key")]
    [InlineData("no certificate", "can't be used with the key")]
    [InlineData("expired", "is only valid from")]
    public void The_server_says_why_it_cannot_use_a_certificate(string fault, string expected)
    {
        if (fault == "missing key") File.Delete(keyFile);
        if (fault == "other key") File.WriteAllText(keyFile, ECDsa.Create().ExportPkcs8PrivateKeyPem());
        if (fault == "no certificate") File.WriteAllText(certificateFile, "none");
        // The period still starts a day ago, so the certificate is well formed but ended a second
        // before the tests began.
        if (fault == "expired") Save(Issue("localhost", issuer, now.AddSeconds(-1)));
        Assert.Contains(expected, Assert.ThrowsAny<IOException>(() => new ServerCertificate(certificateFile, keyFile, TimeSpan.Zero)).Message);
    }

    private string Save(X509Certificate2 certificate)
    {
        // The server's own certificate comes first, then its issuer. The root is left out because
        // clients must already have it.
        File.WriteAllText(certificateFile, certificate.ExportCertificatePem() + "\n" + issuer.ExportCertificatePem());
        File.WriteAllText(keyFile, certificate.GetECDsaPrivateKey()!.ExportPkcs8PrivateKeyPem());
        return certificate.Thumbprint;
    }

    /// <param name="issuer">The certificate of the issuer, or null for a root certificate.</param>
    private static X509Certificate2 Issue(string name, X509Certificate2? issuer, DateTimeOffset? end = null)
    {
        using var key = ECDsa.Create(ECCurve.NamedCurves.nistP256);
        var request = new CertificateRequest($"CN={name}", key, HashAlgorithmName.SHA256);
        request.CertificateExtensions.Add(new X509BasicConstraintsExtension(name != "localhost", false, 0, true));
        if (name == "localhost")
        {
            // HttpClient compares the host name with this extension, so the subject name alone
            // would not do.
            var names = new SubjectAlternativeNameBuilder();
            names.AddDnsName(name);
            request.CertificateExtensions.Add(names.Build());
        }

        if (issuer == null) return request.CreateSelfSigned(now.AddDays(-2), now.AddDays(2));
        using var certificate = request.Create(issuer, now.AddDays(-1), end ?? now.AddDays(1), RandomNumberGenerator.GetBytes(8));
        // Create returns a certificate without its private key. The key must be attached, because
        // the issuer signs with it and Save exports it.
        return certificate.CopyWithPrivateKey(key);
    }
}
