/** What tries the app out registers, orders and pays: it leads to the sandbox, whatever settings are chosen. */
process.env.ENVIRONMENT = 'local'
