global using Zorvanta.Contract;
global using Zorvanta.Contract.Account;
