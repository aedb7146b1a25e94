using System.Security.Cryptography;
using System.Text;

namespace Zorvanta.Game.Kernel;

public static class Md5
{
    /// <summary>The digest as 32 upper-case digits. It names things; it protects nothing.</summary>
    public static string CalculateMD5Hash(string input) => Convert.ToHexString(MD5.HashData(Encoding.ASCII.GetBytes(input)));
}
